/*
 * Three runs each act on both benches: the first two damage them, and the third collects them
 * together.
 */
using Nimbril.Actions;
using static Nimbril.Direction;

namespace Nimbril;

public sealed partial class Info
{
    /// <summary>Three runs collect both benches.</summary>
    [Demonstrates(EntityType.Bench)]
    public sealed class CollectBench : InfoController
    {
        protected override ActionX CreateAction()
        {
            GetContextColors(out var a, out var b, out var c);
            Init(5, 7, a, b, c);
            var (bench1, bench2) = (CreateBench(1, 2, Down), CreateBench(3, 2, Up));
            var run1 = CreateCars(a, (3, 5, Up), (2, 5, Down), (1, 6, Left));
            var run2 = CreateCars(b, (2, 2, Right), (2, 3, Left), (2, 6, Left));
            var run3 = CreateCars(c, (1, 1, Down), (2, 1, Up), (4, 1, Up));
            // One MatchingDamage call serves both benches, timed by bench1. run2's last car drives
            // from (2, 6) to (2, 4) through (2, 5), which is free only after the first match. The
            // last step plays both collect actions in parallel, so the benches go at once.
            return CreateTutorial(
                [Deploy(run1[2], 1, 5), MatchingDamage(run1, bench1.DamageDuration, bench1, bench2)],
                [Deploy(run2[2], 2, 4), MatchingDamage(run2, bench1.DamageDuration, bench1, bench2)],
                [Deploy(run3[2], 3, 1), Matching(run3), Parallel.Create(bench1.CreateCollectAction(), bench2.CreateCollectAction())]);
        }
    }
}
