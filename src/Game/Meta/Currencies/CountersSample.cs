using Engine;
using Nimbril;

/// <summary>For the gallery: every counter, and an item of every kind that can be shown.</summary>
[Template("Samples/Counters")]
internal sealed class CountersSample : Component, IBuildsItself, IExhibit
{
    public void Build() => gameObject.Stretched(20, 90, 20, 70).Column(24);

    public void Exhibit()
    {
        GamePrefs.InitForExhibit();
        var counters = gameObject.RectChild("Counters").Sized(680, 140).Grid(190, 52, 30);
        counters.LivesCounter();
        counters.TicketCounter();
        counters.CoinCounter();
        counters.Counter<UserBrainOutTicket>("PuzzleTickets");
        counters.Counter<UserParkingTicket>("ParkingTickets");
        counters.Counter<UserEventItem>("Points", hasPlus: false);
        var items = gameObject.RectChild("Items").Sized(680, 720).Grid(124, 124, 12);
        for (var kind = ItemType.Coin; kind < ItemType.Limit; kind++)
            items.RectChild($"{kind}").RewardItem(124).SetData(kind, 5);
    }
}
