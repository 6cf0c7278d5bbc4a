using System.Linq;
using Engine;
using Nimbril;
using Nimbril.MiniGames.UnblockCar;
using Xunit;

namespace Game.Tests.MiniGames;

public sealed class UnblockCarFlowTests : FlowTest
{
    public UnblockCarFlowTests()
    {
        GamePrefs.JumpToLevel(40);
        GoHome();
        SettleHome();
        TapHome("IconMiniGame");
        Until(static () => UnblockCarController.Instance is { Interactable: true }, "the puzzle");
    }

    [Fact]
    public void The_board_slides_in_once_its_scene_can_be_seen()
    {
        TransitionManager.ReloadScene();
        Until(static () => !TransitionManager.IsSwitching, "the scene");
        Assert.True(UnblockCarBoardController.Instance!.transform.Position.X < -Context.CameraWidth);
    }

    [Fact]
    public void A_win_is_booked_with_its_reward_and_closes_the_window_of_play()
    {
        GamePrefs.RemoveLife();
        var (lives, level) = (GamePrefs.Lives, UnblockCarController.Level);

        Win();
        Until(static () => GamePrefs.IsWonMiniGame, "the win");
        Assert.Equal(lives + 1, GamePrefs.Lives);
        ClaimReward();
        SettleHome();
        TapHome("IconMiniGame");

        GamePrefs.GetCurrentMiniGame(out _, out var next);
        Assert.Equal((lives + 1, true), (GamePrefs.Lives, MainMenu.Active));
        Assert.NotEqual(level, next);
    }

    [Fact]
    public void A_missing_video_for_the_entry_is_reported_with_the_name_of_the_game()
    {
        Host.Input.Press(Key.Escape);
        Host.Run(Game, 0.6);
        Tap(Find(OpenPopups.Last().gameObject, "NegativeButton"));
        SettleHome();
        Assets.Add("config/remote.json", """{ "video_mg_count": 2 }""");
        RemoteConfig.Init(true, null);
        AdsManager.Init(new InstantAds { HasVideo = false });
        Host.Run(Game, 0.2);
        TapHome("IconMiniGame");
        Host.Run(Game, 1);
        Assert.Contains("""Custom {"title":"14_VideoNotReady","value":"PlayUnblockCar"}""", Reports.Take());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Leaving_leads_to_the_map_unless_the_level_was_won_behind_the_question(bool isWon)
    {
        Host.Input.Press(Key.Escape);
        Host.Run(Game, 0.6);
        if (isWon)
            Win();
        Tap(Find(OpenPopups.Last().gameObject, "NegativeButton"));
        if (isWon)
            ClaimReward();
        SettleHome();
        Assert.Equal(isWon, GamePrefs.IsWonMiniGame);
    }

    private static void Win()
    {
        var board = UnblockCarBoardController.Instance!;
        board.Construct(Nimbril.MiniGames.UnblockCar.LevelData.Deserialize("[c:[2_0_0]]"));
        board.CheckAmbulanceUnblocked();
    }
}
