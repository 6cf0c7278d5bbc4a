using Engine;
using Nimbril;
using Nimbril.SavedGame;
using Xunit;

namespace Game.Tests;

/// <summary>Things that are sold for coins, or given for a video.</summary>
public sealed class VideoOfferTests : PopupTest
{
    private static IBuyItemByCoin Popup => Get<IBuyItemByCoin>();

    private static bool HasVideo => Part(Popup, "VideoButton").ActiveInHierarchy;

    private void Start(string? remote = null)
    {
        if (remote is not null)
            Assets.Add("config/remote.json", remote);
        GamePrefs.Init(new GameData());
        RemoteConfig.Init(true, null);
        AdsManager.Init(new InstantAds());
        Wait(0.1);
    }

    private void WatchAndClaim()
    {
        Wait(1);
        Tap(Part(Popup, "VideoButton"));
        Wait(2);
        Press(Key.Enter);
        Wait(1);
    }

    [Fact]
    public void A_puzzle_ticket_is_offered_only_to_who_has_none()
    {
        Start();
        GamePrefs.BrainOutTickets = 0;
        PanelHelper.ShowPopupBuyItemByCoin(BuyItemData.BrainOutTicket, null, () => Heard.Add("closed"), null, hasVideo: true);
        WatchAndClaim();
        Assert.Equal((1, false, true, false),
            (GamePrefs.BrainOutTickets, GamePrefs.HasVideoBrainOutTicket(), Popup.gameObject.ActiveSelf, HasVideo));
        Press(Key.Escape);
        Settle();
        Assert.Equal(["closed"], Heard);
        PanelHelper.ShowPopupBuyItemByCoin(BuyItemData.BrainOutTicket, null, null, null, hasVideo: true);
        Settle();
        Assert.False(HasVideo);
    }

    [Fact]
    public void Ice_is_always_to_be_had_and_counts_as_a_puzzle_ticket()
    {
        Start();
        GamePrefs.NextVideoBrainOutTicket();
        var ice = GamePrefs.ParkingJamIceBooster;
        PanelHelper.AddIceBooster(PanelHelper.ShowPopupBuyItemByCoin(BuyItemData.SlowdownBooster, null, null, null)!);
        WatchAndClaim();
        Assert.Equal((ice + 1, false), (GamePrefs.ParkingJamIceBooster, GamePrefs.HasVideoBrainOutTicket()));
    }

    [Theory]
    [InlineData(LevelType.Saga, 110, true)]
    [InlineData(LevelType.Saga, 109, false)]
    [InlineData(LevelType.Adventure, 110, false)]
    public void Moves_at_the_start_are_offered_for_later_levels_of_the_map(LevelType type, int level, bool isOffered)
    {
        Start();
        UserData.MaxLevel = level;
        var popup = PanelHelper.ShowPopupBuyItemByCoin(BuyItemData.AddMove, null, null, null)!;
        PanelHelper.AddMoveAtStartLevel(popup, type, () => Heard.Add("plays"));
        Wait(1);
        Assert.Equal(isOffered, HasVideo);
        if (!isOffered)
            return;
        Tap(Part(Popup, "VideoButton"));
        Wait(1);
        // An event's map waits for all that is open.
        Assert.Equal((1, false, false, false),
            (Heard.Count, GamePrefs.HasVideoAdd3Moves(), popup.ActiveSelf, PanelHelper.IsOpen<IBuyItemByCoin>()));
    }

    [Fact]
    public void Full_lives_without_videos_are_only_said_to_be_full()
    {
        Start("{}");
        GamePrefs.GrantFirstLives();
        PanelHelper.ShowRefillLive<IBuyLiveMainMenu>(SceneID.MainMenu, () => Heard.Add("added"), () => Heard.Add("closed"));
        Settle();
        Tap(Part(Get<IPopupConfirm>(), "OkButton"));
        Settle();
        Assert.Equal(["closed"], Heard);
    }

    [Fact]
    public void Tickets_are_filled_up_for_their_price()
    {
        Start();
        (GamePrefs.Coins, GamePrefs.FreeTickets) = (70, 2);
        PanelHelper.ShowRefillAdventureTicket<IBuyTicketMainMenu>(SceneID.GamePlay, () => Heard.Add("added"), () => Heard.Add("closed"));
        Wait(1);
        Tap(Part(Get<IBuyTicketMainMenu>(), "RefillButton"));
        Wait(2);
        Press(Key.Enter);
        Settle();
        Assert.Equal((5, 20), (GamePrefs.Tickets, GamePrefs.Coins));
        Assert.Equal(["added"], Heard);
    }
}
