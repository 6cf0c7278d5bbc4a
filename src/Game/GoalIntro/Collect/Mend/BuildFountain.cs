using Nimbril.Actions;
using static Nimbril.Direction;

namespace Nimbril;

public sealed partial class Info
{
    /// <summary>Four runs, one on each side, build it.</summary>
    [Demonstrates(EntityType.Fountain)]
    public sealed class BuildFountain : InfoController
    {
        protected override ActionX CreateAction()
        {
            GetContextColors(out var a, out var b, out var c, out var d);
            Init(6, 8, InfoTextID.CollectFountain, a, b, c, d);
            var fountain = CreateFountain(2, 3);
            var run1 = CreateCars(a, (1, 3, Down), (1, 4, Down), (1, 7, Left));
            var run2 = CreateCars(b, (3, 5, Left), (2, 5, Left), (0, 5, Down));
            var run3 = CreateCars(c, (4, 4, Up), (4, 3, Up), (4, 0, Right));
            var run4 = CreateCars(d, (2, 2, Right), (3, 2, Right), (5, 2, Up));
            return CreateTutorial(
                [Deploy(run1[2], 1, 5), MatchingDamage(run1, fountain.DamageDuration, fountain)],
                [Deploy(run2[2], 1, 5), MatchingDamage(run2, fountain.DamageDuration, fountain)],
                [Deploy(run3[2], 4, 2), MatchingDamage(run3, fountain.DamageDuration, fountain)],
                [Deploy(run4[2], 4, 2), Matching(run4), fountain.CreateCollectAction()]);
        }
    }
}
