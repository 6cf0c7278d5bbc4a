using System.Collections.Generic;
using System.Linq;
using Nimbril;
using Xunit;

namespace Game.Tests.Board;

public class ColorSupplyTests : BoardTest
{
    [Fact]
    public void A_colour_that_is_gone_after_a_turn_comes_no_more()
    {
        Load("x # # x / > r^ r^ . / x b^ # x / x g^ x x", change: static level => level.CarRates = [1, 1, 1, 0, 0]);
        Assert.Contains(EntityColor.Red, Draw());
        Deploy(1, 0, 'r');
        Assert.Equal([EntityColor.Green, EntityColor.Blue], Draw().Distinct().Order());
    }

    private IEnumerable<EntityColor> Draw() => [.. Enumerable.Range(0, 60).Select(_ => Board.GetRandomColor())];

    /// <summary>With a changer on the board colours stay in the supply, but only those on the board come.</summary>
    [Theory]
    [InlineData("> ColorChanger_1 r^ / x x #", new[] { 1, 1, 1, 0, 0 }, "Red")]
    [InlineData("> ColorChanger_1 r^ / x x #", new[] { 0, 1, 1, 0, 0 }, "Green Blue")]
    [InlineData("> ColorChanger_1 Tree", new[] { 1, 1, 1, 0, 0 }, "Red Green Blue")]
    public void New_cars_fit_the_board_if_there_are_such(string board, int[] rates, string colors)
    {
        Load(board, change: level => level.CarRates = rates);
        Assert.Equal(colors, string.Join(' ', Draw().Distinct().Order()));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(0)]
    public void Without_another_colour_paint_is_neither_used_nor_sold(int pots)
    {
        Load("> . g^ / x x #", change: static level => level.CarRates = [1, 0, 0, 0, 0]);
        GamePrefs.ChangeCars = pots;
        MainGame.OnBoosterClicked(BoosterType.ChangeCar);
        Assert.Equal((Nimbril.CarType.RedCar, pots), (MainGame.CurrentCarType, GamePrefs.ChangeCars));
        Assert.NotNull(PanelHelper.GetInstance<IPopupNotice>(autoSpawn: false));
    }

    [Theory]
    [InlineData(new[] { 2, 1, 0, 0, 0 }, 2)]
    [InlineData(new[] { 5, 1, 1, 0, 0 }, 3)]
    public void A_bag_deals_no_long_runs(int[] rates, int maxSame)
    {
        var bag = new CycleRandomColorDecision(rates, repeatCount: 3, maxSame);
        var run = 0;
        var last = EntityColor.None;
        for (var i = 0; i < 500; i++)
        {
            var color = bag.Get();
            run = color == last ? run + 1 : 1;
            last = color;
            Assert.InRange(run, 1, maxSame);
            Assert.True(rates[(int)color] > 0);
        }
        bag.Remove(EntityColor.Green);
        Assert.DoesNotContain(EntityColor.Green, Enumerable.Range(0, 50).Select(_ => bag.Get()));
    }

    [Fact]
    public void Another_colour_than_one()
    {
        var supply = new FixedColorDecision([1, 0, 1, 0, 0], repeatCount: 1, maxSame: 2);
        for (var i = 0; i < 20; i++)
            Assert.Equal(EntityColor.Blue, supply.GetColorExclude(EntityColor.Red));
        supply.Remove(EntityColor.Blue);
        Assert.All(Enumerable.Range(0, 20), _ => Assert.Equal(EntityColor.Red, supply.Get()));
    }

    /// <summary>A level may be played in other colours; what its goal is painted in stays.</summary>
    [Fact]
    public void Colours_trade_places_but_not_that_of_the_goal()
    {
        var seen = new HashSet<EntityColor>();
        for (var i = 0; i < 30; i++)
        {
            var level = CreateLevel("> r^ g^ b^ / x # # #", TargetType.CollectPhoneBox);
            level.CarRates = [1, 1, 1, 0, 0];
            Load(level, swapsColors: true);
            Assert.Equal(EntityColor.Red, Board.GetCar(0, 1)!.Color);
            Assert.Equal(3, Board.ColorCount);
            seen.Add(Board.GetCar(0, 2)!.Color);
        }
        Assert.Equal([EntityColor.Green, EntityColor.Blue], seen.Order());
    }

    [Fact]
    public void A_changed_car_gets_any_other_colour_that_is_left_in_the_bag()
    {
        var bag = new CycleRandomColorDecision([3, 1, 1, 0, 0], repeatCount: 2, maxSame: 3);
        Assert.Equal([EntityColor.Green, EntityColor.Blue], Others());
        bag.Remove(EntityColor.Green);
        Assert.Equal([EntityColor.Blue], Others());
        bag.Remove(EntityColor.Blue);
        bag.Get();
        Assert.Equal([EntityColor.Red], Others());

        EntityColor[] Others() => [.. Enumerable.Range(0, 60).Select(_ => bag.GetColorExclude(EntityColor.Red)).Distinct().Order()];
    }
}
