using Nimbril.Actions;
using static Nimbril.Direction;

namespace Nimbril;

public sealed partial class Info
{
    /// <summary>Four runs build it.</summary>
    [Demonstrates(EntityType.CarStatue)]
    public sealed class BuildStatue : InfoController
    {
        private const float DamageDelay = 0.35f;

        protected override ActionX CreateAction()
        {
            GetContextColors(out var a, out var b, out var c, out var d);
            Init(7, 7, a, b, c, d);
            var statue = CreateStatue(3, 3);
            var run1 = CreateCars(a, (2, 2, Right), (2, 3, Down), (2, 6, Left));
            var run2 = CreateCars(b, (4, 4, Up), (3, 4, Down), (0, 4, Down));
            var run3 = CreateCars(c, (4, 2, Right), (4, 3, Up), (4, 6, Left));
            var run4 = CreateCars(d, (1, 2, Down), (3, 2, Right), (6, 2, Up));
            return CreateTutorial(
                [Deploy(run1[2], 2, 4), Hit(run1, statue, DamageDelay), Move(run4[0], 2, 2, isExit: false)],
                [Deploy(run2[2], 2, 4), Hit(run2, statue, DamageDelay)],
                [Deploy(run3[2], 4, 4), Hit(run3, statue, DamageDelay)],
                [Deploy(run4[2], 4, 2), LastHit(run4, statue)]);
        }
    }
}
