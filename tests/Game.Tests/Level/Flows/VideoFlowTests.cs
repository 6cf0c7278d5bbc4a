using System.Linq;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests.Level;

/// <summary>The videos in and around a level, with the test ad and real taps.</summary>
public sealed class VideoFlowTests : LevelFlowTest
{
    private static GameObject Buttons
        => Engine.Game.Current.Scenes.Active.Roots.Select(static root => root.GetComponentInChildren<BoosterVideoButtons>())
            .First(static buttons => buttons is not null)!.gameObject;

    private static string[] ShownButtons
        => [.. Buttons.GetComponentsInChildren<Transform>().Select(static part => part.Name).Where(static name => name.EndsWith("Button"))];

    [Fact]
    public void Moves_for_a_video_come_once_a_try_and_only_for_a_whole_one()
    {
        Enter(12);
        RunOutOfMoves();
        foreach (var isWhole in new[] { false, true })
        {
            UntilPopup<IAddMoveOption>();
            Assert.Equal(0, Level.MoveController.Moves);
            TapPart<IAddMoveOption>("VideoButton");
            Watch(isWhole);
        }
        UntilTurn(12);
        Assert.Equal((3, true, 0), (Level.MoveController.Moves, Level.EndLevelData.WatchedVideo, Level.EndLevelData.BuyMoreMoves));
        Assert.Equal((true, 0), (LuckyRatioController.LuckyRatioEnabled, GamePrefs.LuckyRatioConversionCount));
        Assert.Single(Reports.TakeNames(), "RewardedVideo");
        RunOutOfMoves();
        UntilPopup<IAddMoveOption>();
        Assert.False(PanelHelper.GetInstance<IAddMoveOption>()!.GetComponent<SetContentPopupBuyItem>()!.ButtonAds.ActiveSelf);
    }

    [Fact]
    public void Moves_are_given_for_nothing_where_videos_fail()
    {
        Enter(12);
        AdsManager.Init(new InstantAds { HasVideo = false });
        LocalPrefs.SkipVideo = true;
        RunOutOfMoves();
        UntilPopup<IAddMoveOption>();
        TapPart<IAddMoveOption>("VideoButton");
        UntilPopup<IPopupConfirm>();
        TapPart<IPopupConfirm>("OkButton");
        UntilTurn(12);
        Assert.Equal(3, Level.MoveController.Moves);
    }

    [Fact]
    public void A_video_changes_the_car_once_until_the_newest_level_is_won_and_another_brings_a_joker()
    {
        Enter(15);
        Assert.Empty(ShownButtons);
        Assets.Add("config/remote.json", """
            { "video_booster_count": 2, "video_booster_level": 1, "video_change_car_count": 1, "video_change_car_level": 1 }
            """);
        RemoteConfig.Init(true, null);
        PlayAgain();
        Step();
        var car = Level.CurrentCarType;
        Press("ChangeCarVideoButton", isWhole: false);
        Assert.Equal((car, 2), (Level.CurrentCarType, ShownButtons.Length));
        Press("ChangeCarVideoButton", isWhole: true);
        Assert.NotEqual(car, Level.CurrentCarType);
        Assert.Equal(["JokerVideoButton"], ShownButtons);
        Press("JokerVideoButton", isWhole: true);
        Assert.Equal((Nimbril.CarType.Joker, 0), (Level.CurrentCarType, ShownButtons.Length));

        foreach (var (level, watched) in new[] { (14, 1), (15, 0) })
        {
            GamePrefs.CurrentLevel = level;
            PlayAgain();
            Step();
            Assert.Empty(ShownButtons);
            WinAtOnce();
            Assert.Equal(watched, GamePrefs.VideoChangeCarCount);
        }

        void Press(string button, bool isWhole)
        {
            Tap(Find(Buttons, button));
            Watch(isWhole);
            UntilTurn(15);
            Step();
        }
    }

    [Fact]
    public void The_coins_of_a_hard_level_can_be_doubled_once()
    {
        Enter(LevelConfig.GetNextHardLevel(RemoteConfig.VideoX2CoinWinLevelUnlockLevel, Configs.MAX_LEVEL));
        GamePrefs.Coins = 0;
        WinAtOnce();
        UntilPopup<IWin>();
        var coins = GamePrefs.Coins;
        foreach (var isWhole in new[] { false, true })
        {
            Assert.Equal(coins, GamePrefs.Coins);
            TapPart<IWin>("DoubleButton");
            Watch(isWhole);
            UntilPopup<IWin>();
        }
        Assert.Equal((true, 2 * coins), (coins > 0, GamePrefs.Coins));
        Assert.DoesNotContain(PanelHelper.GetInstance<IWin>()!.gameObject.GetComponentsInChildren<Transform>(),
            static part => part.Name == "DoubleButton");
        TapPart<IWin>("NextButton");
        Until(static () => MainMenu.Active, "the home screen");
    }

    private void Enter(int level)
    {
        LoadLevel(level);
        UntilTurn(level);
        Step();
    }

    private void Watch(bool isWhole)
    {
        UntilPopup<ITestAd>();
        Host.Run(Game, isWhole ? TestAd.Seconds + 0.1 : 0.5);
        TapPart<ITestAd>("CloseButton");
        Until(static () => !AdsManager.ShowingAd, "the end of the ad");
    }
}
