/*
 * One run damages both fountains, and then each fountain gets a run of its own that collects it.
 */
using Nimbril.Actions;
using static Nimbril.Direction;

namespace Nimbril;

public sealed partial class Info
{
    /// <summary>Each takes two runs; the first run touches both.</summary>
    [Demonstrates(EntityType.Fountain1x2)]
    public sealed class CollectFountain1x2 : InfoController
    {
        protected override ActionX CreateAction()
        {
            GetContextColors(out var a, out var b, out var c);
            Init(7, 7, a, b, c);
            var (flat, upright) = (CreateFountain1x2(4, 3, isHorizontal: true), CreateFountain1x2(2, 2, isHorizontal: false));
            var run1 = CreateCars(a, (1, 3, Down), (2, 3, Up), (3, 6, Left));
            var run2 = CreateCars(b, (5, 3, Up), (5, 4, Up), (5, 6, Left));
            var run3 = CreateCars(c, (2, 1, Right), (3, 1, Right), (6, 1, Up));
            // run1 fills column 3 from row 1 to row 3: (2, 3) lies beside the upright fountain at
            // (2, 2), and (3, 3) above the flat one at (4, 3). The duration of flat times the
            // damage of both. The later runs use plain Matching, since the collect action follows
            // at once.
            return CreateTutorial(
                [Deploy(run1[2], 3, 3), MatchingDamage(run1, flat.DamageDuration, flat, upright)],
                [Deploy(run2[2], 5, 5), Matching(run2), flat.CreateCollectAction()],
                [Deploy(run3[2], 4, 1), Matching(run3), upright.CreateCollectAction()]);
        }
    }
}
