using System.Numerics;
using Engine;
using Nimbril;
using Nimbril.Actions;
using Xunit;

namespace Game.Tests.Animation;

public sealed class LerpControllerTests
{
    private static readonly Evaluator _overshooting = Evaluator.Create(0, 3);

    [Fact]
    public void Numbers_and_places_overshoot_but_colours_do_not()
    {
        var (dark, grey) = (new Color(0, 0, 0), new Color(0.5f, 0.5f, 0.5f));
        Assert.Equal(15, LerpControllerFloat.Create(0, 10, 1, _overshooting).Update(0.5f));
        Assert.Equal(grey, LerpControllerColor.Create(dark, grey, 1, _overshooting).Update(0.5f));

        var place = LerpControllerVector3.Create(Vector3.UnitZ, new Vector3(2, 4, 9), 1, _overshooting);
        Assert.Equal([new Vector3(3, 6, 1), new Vector3(2, 4, 9)], [place.Update(0.5f), place.Update(0.5f)]);
    }

    [Fact]
    public void A_change_of_colour_follows_a_new_duration()
    {
        var controller = LerpControllerColor.Create(new Color(0, 0, 0), Color.White, 1);
        controller.SetDuration(4);
        Assert.Equal((0.25f, false), (controller.Update(1).R, controller.Finished));
    }
}
