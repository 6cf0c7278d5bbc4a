/*
 * Clears a run at each of two pads, one upright and one level, and shows the airship after the
 * match.
 */
using Nimbril.Actions;
using static Nimbril.Direction;

namespace Nimbril;

public sealed partial class Info
{
    /// <summary>Two pads are cleared, and an airship lands on each.</summary>
    [Demonstrates(EntityType.AirlanderPad)]
    public sealed class HelpAirlander : InfoController
    {
        protected override ActionX CreateAction()
        {
            GetContextColors(out var a, out var b);
            Init(7, 8, a, b);
            var (pad1, run1) = (CreateAirlanderPad(1, 2, isHorizontal: false), CreateCars(a, (2, 2, Right), (2, 3, Left), (2, 7, Left)));
            var (pad2, run2) = (CreateAirlanderPad(4, 3, isHorizontal: true), CreateCars(b, (4, 3, Right), (4, 4, Left), (4, 7, Left)));
            // Both runs lie in a row: the car from (2, 7) fills column 4 beside 2 and 3, the one
            // from (4, 7) fills column 5 beside 3 and 4.
            return CreateTutorial(
                [Deploy(run1[2], 2, 4), Matching(run1), pad1.ShowAirlander()],
                [Deploy(run2[2], 4, 5), Matching(run2), pad2.ShowAirlander()]);
        }
    }
}
