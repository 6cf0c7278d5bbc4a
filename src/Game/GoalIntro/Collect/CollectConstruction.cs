/*
 * Four runs work on two sites: the first opens both, the second finishes site1, and site2 must be
 * opened again by the third before the fourth can finish it.
 */
using Nimbril.Actions;
using static Nimbril.Direction;

namespace Nimbril;

public sealed partial class Info
{
    /// <summary>A site needs two runs in a row: the second site misses one, and closes again.</summary>
    [Demonstrates(EntityType.Construction)]
    public sealed class CollectConstruction : InfoController
    {
        /// <summary>
        /// Hide comes last because the damage and the collect action still play on the site.
        /// </summary>
        private ActionX Finish(InfoCar[] run, InfoTargetToggle site)
            => Sequence.Create(MatchingDamage(run, site.CollectTime, site), site.CreateCollectAction(), Hide(site));

        protected override ActionX CreateAction()
        {
            GetContextColors(out var a, out var b, out var c, out var d);
            Init(5, 7, a, b, c, d);
            var (site1, site2) = (CreateConstruction(2, 4), CreateConstruction(2, 2));
            var run1 = CreateCars(a, (1, 2, Down), (1, 3, Left), (1, 6, Left));
            var run2 = CreateCars(b, (3, 5, Up), (2, 5, Down), (0, 5, Down));
            var run3 = CreateCars(c, (3, 4, Left), (3, 3, Right), (3, 0, Right));
            var run4 = CreateCars(d, (1, 1, Down), (2, 1, Up), (4, 1, Up));
            // run1 fills row 1 above both sites, but run2 touches only site1, from (2, 5). So the
            // third step starts with OnOff on site2 and waits OffTime: run3 then finds it closed
            // and counts as a first hit again, with OnTime and not CollectTime.
            return CreateTutorial(
                [DeployAndStop(run1[2], 1, 4), MatchingDamage(run1, site1.OnTime, site1, site2)],
                [DeployAndStop(run2[2], 1, 5), Finish(run2, site1)],
                [CallFunc.Create(site2.OnOff), Delay.Create(site2.OffTime), DeployAndStop(run3[2], 3, 2),
                    MatchingDamage(run3, site2.OnTime, site2)],
                [DeployAndStop(run4[2], 3, 1), Finish(run4, site2)]);
        }
    }
}
