using Nimbril.Actions;
using static Nimbril.Direction;

namespace Nimbril;

public sealed partial class Info
{
    /// <summary>Each piece of road needs two runs on it.</summary>
    [Demonstrates(EntityType.BrokenRoad)]
    public sealed class FixBrokenRoad : InfoController
    {
        protected override ActionX CreateAction()
        {
            GetContextColors(out var a, out var b, out var c, out var d);
            Init(7, 7, a, b, c, d);
            var (road1, road2) = (CreateBrokenRoad(2, 2), CreateBrokenRoad(2, 3));
            var (road3, road4) = (CreateBrokenRoad(3, 2), CreateBrokenRoad(3, 3));
            var run1 = CreateCars(a, (2, 1, Right), (2, 2, Left), (2, 6, Left));
            var run2 = CreateCars(b, (4, 3, Up), (3, 3, Down), (0, 3, Down));
            var run3 = CreateCars(c, (1, 2, Down), (3, 2, Up), (6, 2, Up));
            var run4 = CreateCars(d, (3, 1, Right), (3, 4, Left), (3, 6, Left));
            return CreateTutorial(
                [Deploy(run1[2], 2, 3), MatchingDamage(run1, road1.OnDamaged(), road2.OnDamaged()), Move(run3[0], 2, 2, isExit: false)],
                [Deploy(run2[2], 2, 3), MatchingDamage(run2, road2.OnDamaged2(), road4.OnDamaged()), Move(run4[1], 3, 3, isExit: false)],
                [Deploy(run3[2], 4, 2), MatchingDamage(run3, road1.OnDamaged2(), road3.OnDamaged()), Move(run4[1], 3, 3, 3, 2)],
                [Deploy(run4[2], 3, 3), MatchingDamage(run4, road3.OnDamaged2(), road4.OnDamaged2())]);
        }
    }
}
