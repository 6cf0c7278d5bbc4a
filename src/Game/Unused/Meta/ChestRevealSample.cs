/*
 * Places two icons near the top of the screen and hands them to ShowChestRewards, which sends
 * copies flying from there. Exhibit plays the reveal and needs what Build has added.
 */
using Engine;
using Nimbril;

/// <summary>For the gallery: tickets and ice go into a chest, which opens.</summary>
[Template("Samples/ChestReveal")]
internal sealed class ChestRevealSample : Component, IBuildsItself, IExhibit
{
    public void Build()
    {
        var tickets = gameObject.Stretched().RectChild("Tickets").Image("icons/icon-ticket-parking")
            .Sized(84, 84).Anchored(Anchor.Top, -200, -80);
        var ice = gameObject.RectChild("Ice").Image("icons/icon-booster-ice").Sized(84, 84).Anchored(Anchor.Top, 200, -80);
        gameObject.With<ShowChestRewards>(reveal => reveal.Build(tickets, ice));
    }

    public void Exhibit()
    {
        // Has to come first, as the two counts below are read from GamePrefs.
        GamePrefs.InitForExhibit();
        GetComponent<IShowChestRewards>()!.OnShowChestReward(
            ItemData.GetConfigs("Coin|50,Joker|1,Clown|1"), GamePrefs.ParkingJamTickets, GamePrefs.ParkingJamIceBooster, null);
    }
}
