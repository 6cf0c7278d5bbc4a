using Nimbril.Actions;
using static Nimbril.Direction;

namespace Nimbril;

public sealed partial class Info
{
    /// <summary>A run clears the snow that it stands on.</summary>
    [Demonstrates(EntityType.Snow)]
    public sealed class ClearSnow : InfoController
    {
        protected override ActionX CreateAction()
        {
            GetContextColors(out var a, out var b);
            Init(7, 7, a, a, b);
            var top = CreateSnows((2, 2), (2, 3), (2, 4));
            var middle = CreateSnows((3, 2), (3, 3), (3, 4));
            var bottom = CreateSnows((4, 2), (4, 3), (4, 4));
            var run1 = CreateCars(a, (2, 2, Right), (2, 3, Left), (2, 6, Left));
            var run2 = CreateCars(a, (4, 2, Right), (4, 3, Left), (4, 6, Left));
            var run3 = CreateCars(b, (3, 4, Left), (3, 3, Right), (3, 0, Right));
            return CreateTutorial(
                [Deploy(run1[2], 2, 4), MatchingDamage(run1, RemoveSnow(top))],
                [Deploy(run2[2], 4, 4), MatchingDamage(run2, RemoveSnow(bottom))],
                [Deploy(run3[2], 3, 2), MatchingDamage(run3, RemoveSnow(middle))]);
        }
    }
}
