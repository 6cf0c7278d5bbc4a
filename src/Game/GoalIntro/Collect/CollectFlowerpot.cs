/*
 * Two runs first grow a flower in each pot, and two more then collect the flowers in the same
 * order of colours.
 */
using Nimbril.Actions;
using static Nimbril.Direction;

namespace Nimbril;

public sealed partial class Info
{
    /// <summary>The first run gives the flower its colour, and only a run of that colour collects it.</summary>
    [Demonstrates(EntityType.Flowerpot)]
    public sealed class CollectFlowerpot : InfoController
    {
        protected override ActionX CreateAction()
        {
            // The extra 0.5 holds the step a little beyond the growth. As this is a const,
            // GrowTime has to stay one too.
            const float growTime = Flowerpot.GrowTime + 0.5f;
            GetContextColors(out var a, out var b);
            Init(6, 8, a, b, a, b);
            var (pot1, pot2) = (CreateFlowerpot(2, 3), CreateFlowerpot(3, 4));
            var run1 = CreateCars(a, (1, 3, Down), (1, 4, Left), (1, 7, Left));
            var run2 = CreateCars(b, (4, 3, Right), (4, 4, Up), (4, 7, Left));
            var run3 = CreateCars(a, (3, 3, Up), (3, 2, Right), (3, 0, Right));
            var run4 = CreateCars(b, (2, 4, Down), (2, 5, Left), (2, 7, Left));
            // run3 touches both pots from (3, 3), pot1 above and pot2 to the right, but it is in a
            // and so hits only pot1. The colours given to OnGrow must therefore match those of
            // run3 and run4.
            return CreateTutorial(
                [Deploy(run1[2], 1, 5), MatchingDamage(run1, () => pot1.OnGrow(a), growTime)],
                [Deploy(run2[2], 4, 5), MatchingDamage(run2, () => pot2.OnGrow(b), growTime)],
                [Deploy(run3[2], 3, 1), MatchingDamage(run3, Flowerpot.CollectTime, pot1), pot1.CreateCollectAction()],
                [Deploy(run4[2], 2, 6), MatchingDamage(run4, Flowerpot.CollectTime, pot2), pot2.CreateCollectAction()]);
        }
    }
}
