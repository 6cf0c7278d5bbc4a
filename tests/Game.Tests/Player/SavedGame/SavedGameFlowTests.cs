using System.Linq;
using Engine;
using Nimbril;
using Nimbril.SavedGame;
using Xunit;

namespace Game.Tests.Player.SavedGame;

public sealed class SavedGameFlowTests : FlowTest
{
    [Fact]
    public void Piggy_bank_star_chest_and_free_spin_outlive_a_window_that_is_closed_at_once()
    {
        (GamePrefs.PiggyCoins, GamePrefs.ChestStars, GamePrefs.CountStarChest) = (120, 17, 2);
        GamePrefs.SetNextFreeSpin();
        var chestStart = GamePrefs.StarChestStartTime;
        Game.Dispose();

        using var next = new Engine.Game(Host, new TypeCatalog(typeof(Manager).Assembly));
        next.Scenes.Load(Scenes.Loading);
        Host.Run(next, 2);
        Assert.Equal((120, true, 17, 2, chestStart, false), (GamePrefs.PiggyCoins, GamePrefs.IsNoticeFullPiggy,
            GamePrefs.ChestStars, GamePrefs.CountStarChest, GamePrefs.StarChestStartTime, GamePrefs.HasFreeSpin()));
    }

    [Fact]
    public void Loading_waits_until_the_player_has_read_that_the_account_is_another()
    {
        SignInAnother();
        Until(static () => !TransitionManager.IsSwitching, "the end of the switch");
        Loading.Reload();
        ReadNotice();
        Until(static () => MainGame.Active, "the level");
    }

    [Fact]
    public void On_the_home_screen_the_notice_stays_until_its_button_reloads_the_menu()
    {
        GoHome();
        SettleHome();
        var (menu, result) = (MainMenu.Instance, SyncResult.None);
        MainMenu.NewLevel = true;
        SignInAnother();
        GameDataManager.ForceSyncCloud(checkDirty: false, onlySameUserID: false, answer => result = answer);
        ReadNotice();
        Assert.Same(menu, MainMenu.Instance);
        Until(() => MainMenu.Active && MainMenu.Instance != menu, "a new home screen");
        Assert.Equal((SyncResult.AccountChanged, false), (result, MainMenu.NewLevel));
    }

    private static void SignInAnother()
    {
        CloudHelper.Cloud = new DefaultCloud();
        GameDataManager.CloudUserID = "another";
    }

    /// <summary>Neither time nor the back key gets rid of it.</summary>
    private void ReadNotice()
    {
        Until(static () => PanelHelper.IsCloudNoticeOpen, "the notice");
        Host.Run(Game, 12);
        Host.Input.Press(Key.Escape);
        Host.Run(Game, 1);
        Assert.IsType<PopupConfirm>(OpenPopups.Single());
        TapPart<IPopupConfirm>("OkButton");
    }
}
