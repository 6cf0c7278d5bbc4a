using System.Linq;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests.Level;

/// <summary>Buying, taking along and using boosters.</summary>
public sealed class BoosterFlowTests : LevelFlowTest
{
    [Theory]
    [InlineData(-1, 0)]
    [InlineData(0, Configs.ChangeCarBuyAmount)]
    public void A_booster_that_has_run_out_is_sold_to_those_who_have_the_coins(int spareCoins, int bought)
    {
        LoadLevel(12);
        GamePrefs.SetFunctionUnlocked(UnlockFunctionType.Joker);
        UntilTurn(12);
        var coins = GamePrefs.Coins = Configs.ChangeCarBuyCoins + spareCoins;
        Level.OnBoosterClicked(BoosterType.ChangeCar);
        UntilPopup<IBuyItemByCoin>();
        Host.Run(Game, 1);
        TapPart<IBuyItemByCoin>("BuyButton");
        Host.Run(Game, 1);

        Assert.Equal((bought, bought > 0 ? 0 : coins), (GamePrefs.GetBoosterCount(BoosterType.ChangeCar), GamePrefs.Coins));
        Assert.Equal(bought == 0, PanelHelper.IsOpen<IBuyItemByCoin>());
        if (bought > 0)
            ClaimReward();
        var button = Game.Scenes.Active.Roots.SelectMany(static root => root.GetComponentsInChildren<BoosterButton>())
            .Single(static button => button.Type == BoosterType.ChangeCar);
        Assert.Equal($"{bought}", button.CountText.Text);
    }

    /// <summary>As a prize may give one long before its level.</summary>
    [Fact]
    public void A_booster_that_the_player_has_can_be_used()
    {
        LoadLevel(12);
        GamePrefs.Clowns = 1;
        UntilTurn(12);
        var button = Game.Scenes.Active.Roots.SelectMany(static root => root.GetComponentsInChildren<BoosterButton>())
            .Single(static button => button.Type == BoosterType.Clown);
        Assert.False(button.Locked.ActiveSelf);
        Level.OnBoosterClicked(BoosterType.Clown);
        Deploy(FindFreeCell());
        Assert.Equal(0, GamePrefs.Clowns);
    }

    [Fact]
    public void What_the_player_takes_along_helps_once()
    {
        GamePrefs.AddMoves = 2;
        MainGame.SetBeginItem(BeginItemType.AddMove, true);
        MainGame.SetBeginItem(BeginItemType.NextCar, true);
        MainGame.SetBeginItem(BeginItemType.NextCar, false);
        MainGame.UseBeginItem();
        var moves = Level.MoveController.Moves;
        PlayAgain();
        Assert.Equal((moves + Configs.MovesPerItemAddmoves, 1, false), (Level.MoveController.Moves, GamePrefs.AddMoves, Level.HasNextCar));
        Assert.Equal(50, Level.EndLevelData.UsedCoins);
        PlayAgain();
        Assert.Equal((moves, 0), (Level.MoveController.Moves, Level.EndLevelData.UsedCoins));
    }

    [Theory]
    [InlineData("{}", 0)]
    [InlineData("""{ "use_booster_with_move": true }""", 1)]
    public void A_booster_costs_a_move_only_when_the_remote_value_says_so(string remoteValues, int cost)
    {
        OverrideRemote(remoteValues);
        PlayAgain();
        var moves = Level.MoveController.Moves;
        GamePrefs.Jokers = 1;
        Level.OnBoosterClicked(BoosterType.Joker);
        Deploy(FindFreeCell());
        Assert.Equal((moves - cost, 0), (Level.MoveController.Moves, GamePrefs.Jokers));
    }

    [Fact]
    public void A_chosen_booster_can_be_put_back()
    {
        GamePrefs.Jokers = 1;
        var waiting = Level.CurrentCarType;
        Level.OnBoosterClicked(BoosterType.Joker);
        Assert.Equal(Nimbril.CarType.Joker, Level.CurrentCarType);
        Host.Input.Press(Key.Escape);
        Step();
        Assert.Equal((waiting, 1), (Level.CurrentCarType, GamePrefs.Jokers));
        Host.Input.Press(Key.Escape);
        UntilPopup<IConfirmRestart>();
    }

    [Fact]
    public void A_tap_sends_a_chosen_booster_in_through_its_overlay()
    {
        GamePrefs.Jokers = 1;
        Level.OnBoosterClicked(BoosterType.Joker);
        Host.Run(Game, 0.3);
        var overlay = Helper.FindComponent<BoosterOverlay>()!;
        Assert.True(overlay.Showing);
        TapAt(FindFreeCell().Position);
        Host.Run(Game, 0.3);
        Assert.Equal((0, false, true), (GamePrefs.Jokers, overlay.gameObject.ActiveSelf, Nimbril.Board.Instance.IgnoresTouchesOverUi));
    }

    [Fact]
    public void A_tap_on_a_popup_never_sends_a_booster_in()
    {
        GamePrefs.Jokers = 1;
        Level.OnBoosterClicked(BoosterType.Joker);
        Step();
        ButtonSettingIngame.OnClick();
        Step();
        TapAt(FindFreeCell().Position);
        Host.Run(Game, 1);
        Assert.Equal((1, 0, BoosterType.None), (GamePrefs.Jokers, Level.UsedMoves, Level.SelectedBooster));
    }

    [Fact]
    public void A_demonstration_puts_a_chosen_booster_back()
    {
        GamePrefs.Jokers = 1;
        Level.OnBoosterClicked(BoosterType.Joker);
        Level.ShowBoosterInfo(BoosterType.Joker);
        Assert.Equal((true, BoosterType.None, true), (Info.Active, Level.SelectedBooster, Nimbril.Board.Instance.IgnoresTouchesOverUi));
    }

    [Fact]
    public void A_cutscene_holds_the_back_key_until_its_car_has_left()
    {
        var (keyTurns, ends) = (0, 0);
        new GameObject("Below").AddComponent<KeyListener>().UpdateKeyCallback = () => keyTurns++;
        var overlay = Resources.Load<GameObject>(CutsceneOverlay.Path).Create<CutsceneOverlay>(Context.MainCanvas!)!;
        overlay.Show(SpecialCarType.Clown, () => ends++);
        Host.Input.Press(Key.Escape);
        Host.Run(Game, 0.5);
        Assert.Equal((0, 0), (keyTurns, ends));
        Assert.Empty(OpenPopups);
        Host.Run(Game, 3);
        Assert.Equal((true, 1), (keyTurns > 0, ends));
    }

    [Fact]
    public void A_cutscene_calls_back_once_when_the_level_is_left_while_its_car_drives()
    {
        var ends = 0;
        Resources.Load<GameObject>(CutsceneOverlay.Path).Create<CutsceneOverlay>(Context.MainCanvas!)!
            .Show(SpecialCarType.Joker, () => ends++);
        TransitionManager.LoadMainMenu();
        Host.Run(Game, 3);
        Assert.Equal(1, ends);
        Assert.DoesNotContain(Game.LogLines, static line => line.Level >= LogLevel.Error);
    }

    [Theory]
    [InlineData(BeginItemType.NextCar, "HighlightNextCar")]
    [InlineData(BeginItemType.AddMove, "HighlightAddMove")]
    [InlineData(BeginItemType.Non, null)]
    public void What_the_player_takes_along_shines_when_the_level_begins(BeginItemType item, string? effect)
    {
        MainGame.SetBeginItem(item, true);
        PlayAgain();
        var shining = Game.Scenes.Active.Roots.SelectMany(static root => root.GetComponentsInChildren<AutoDestroyParticleSystem>())
            .Select(static found => found.Name).Where(static name => name.StartsWith("Highlight", System.StringComparison.Ordinal));
        Assert.Equal(effect, shining.SingleOrDefault());
    }
}
