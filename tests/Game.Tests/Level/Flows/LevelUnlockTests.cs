using Nimbril;
using Xunit;

namespace Game.Tests.Level;

public sealed class LevelUnlockTests : LevelFlowTest
{
    [Theory]
    [InlineData(7, false)]
    [InlineData(8, true)]
    public void Moves_are_sold_from_level_8_on(int level, bool isSold)
    {
        LoadLevel(level);
        UntilTurn(level);
        RunOutOfMoves();
        Until(static () => Level.IsEnded || PanelHelper.IsOpen<IAddMove>(), "the offer or the loss");
        Assert.Equal(isSold, !Level.IsEnded);
    }

    [Fact]
    public void A_tap_on_the_garage_tells_its_level_and_later_what_it_does()
    {
        var controls = Level.MoveController.transform.Parent!.gameObject;
        Assert.Null(FindOrNull(controls, "GarageLocked"));
        LoadLevel(12);
        UntilTurn(12);
        Host.Run(Game, 0.4);
        Tap(Find(Level.MoveController.transform.Parent!.gameObject, "GarageLocked"));
        Step();
        Assert.Contains("21", Notice);
        LoadLevel(22);
        UntilTurn(22);
        Host.Run(Game, 0.4);
        Assert.Null(FindOrNull(Level.MoveController.transform.Parent!.gameObject, "GarageLocked"));
        Tap(GarageController.Instance!.gameObject);
        Step();
        Assert.Equal("Match cars to fill the garage, and it sends you a special car.", Notice);
    }

    [Theory]
    [InlineData(42, Nimbril.CarType.Joker)]
    [InlineData(43, Nimbril.CarType.PoliceCar)]
    public void The_garage_gives_no_police_car_before_that_opens(int level, Nimbril.CarType expected)
    {
        LoadLevel(level);
        UntilTurn(level);
        var garage = GarageController.Instance!;
        garage.Construct(1, [0, 0, 1]);
        garage.AddMana(1);
        Assert.True(garage.TryTakeSpecialCar(out var car));
        Assert.Equal(expected, car);
    }

    /// <summary>An ad may be due, and two levels later somebody speaks of it.</summary>
    [Theory]
    [InlineData(36)]
    [InlineData(66)]
    public void What_had_to_wait_for_a_demonstration_is_announced_after_that_level(int level)
    {
        OverrideRemote("""{ "optimize_tutorial": false }""");
        GamePrefs.JumpToLevel(level);
        GameController.PlayCurrentLevel();
        UntilTurn(level);
        WinAtOnce();
        UntilPopup<IWin>();
        TapPart<IWin>("NextButton");
        UntilPopup<IPopupUnlock>();
    }
}
