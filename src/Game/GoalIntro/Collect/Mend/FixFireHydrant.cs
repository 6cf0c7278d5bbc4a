using Nimbril.Actions;
using static Nimbril.Direction;

namespace Nimbril;

public sealed partial class Info
{
    /// <summary>Each run stops one jet, and cars can then stand where it was.</summary>
    [Demonstrates(EntityType.FireHydrant)]
    public sealed class FixFireHydrant : InfoController
    {
        protected override ActionX CreateAction()
        {
            const float time = FireHydrant.DamagedTime;
            GetContextColors(out var a, out var b, out var c);
            Init(7, 7, a, b, c);
            var hydrant1 = CreateFireHydrant(2, 3, isHorizontal: true);
            var hydrant2 = CreateFireHydrant(4, 3, isHorizontal: false);
            var run1 = CreateCars(a, (1, 3, Down), (1, 4, Down), (1, 6, Left));
            var run2 = CreateCars(b, (1, 2, Down), (3, 2, Right), (6, 2, Up));
            var run3 = CreateCars(c, (4, 4, Left), (3, 4, Down), (2, 6, Left));
            return CreateTutorial(
                [Deploy(run1[2], 1, 5), MatchingDamage(run1, time, hydrant1), Move(run2[0], 2, 2, isExit: false)],
                [Deploy(run2[2], 4, 2), MatchingDamage(run2, time, hydrant1, hydrant2), CallFunc.Create(hydrant1.OnFixed)],
                [Deploy(run3[2], 2, 4), MatchingDamage(run3, time, hydrant2), CallFunc.Create(hydrant2.OnFixed), Delay.Create(0.5f)]);
        }
    }
}
