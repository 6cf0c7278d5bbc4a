using Nimbril.Actions;
using static Nimbril.Direction;

namespace Nimbril;

public sealed partial class Info
{
    /// <summary>Every car is matched away, with a deploy from each side.</summary>
    [Demonstrates(EntityType.Car)]
    public sealed class ClearBoard : InfoController
    {
        protected override ActionX CreateAction()
        {
            GetContextColors(out var a, out var b);
            Init(6, 7, TextID.Tutorial_Clear_The_Board, a, b, a, b);
            var run1 = CreateCars(a, (1, 3, Right), (1, 4, Left), (1, 6, Left));
            var run2 = CreateCars(b, (0, 5, Down), (2, 5, Down), (3, 5, Up));
            var run3 = CreateCars(a, (2, 1, Down), (3, 1, Up), (5, 1, Up));
            var run4 = CreateCars(b, (4, 0, Right), (4, 2, Right), (4, 3, Left));
            return CreateTutorial(
                [DeployAndStop(run1[2], 1, 5), Matching(run1)],
                [DeployAndStop(run2[0], 1, 5), Matching(run2)],
                [DeployAndStop(run3[2], 4, 1), Matching(run3)],
                [DeployAndStop(run4[0], 4, 1), Matching(run4)]);
        }
    }
}
