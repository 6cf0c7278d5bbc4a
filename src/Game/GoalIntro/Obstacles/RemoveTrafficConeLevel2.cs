/*
 * Damages one cone twice, by a run above it and then by a run below it. It carries no Demonstrates
 * mark, so a search by subject does not find it, though CreateAll does.
 */
using Nimbril.Actions;
using static Nimbril.Direction;

namespace Nimbril;

public sealed partial class Info
{
    /// <summary>A stronger cone takes two runs.</summary>
    public sealed class RemoveTrafficConeLevel2(EntityColor color) : InfoController
    {
        public RemoveTrafficConeLevel2() : this(EntityColor.None) { }

        protected override ActionX CreateAction()
        {
            var carColor = color == EntityColor.None ? ContextColor : color;
            // The colour is passed twice because two runs of it are deployed.
            Init(5, 7, TextID.Tutorial_RemoveTrafficCone, carColor, carColor);
            var cone = CreateTrafficCone(2, 3, 2, color);
            var run1 = CreateCars(carColor, (1, 2, Right), (1, 3, Left), (1, 6, Left));
            // The middle car at (3, 3) touches the cone at (2, 3) from below, as (1, 3) did from
            // above.
            var run2 = CreateCars(carColor, (3, 2, Right), (3, 3, Up), (3, 6, Left));
            return CreateTutorial(
                [DeployAndStop(run1[2], 1, 4), MatchingDamage(run1, 0.5f, cone)],
                [DeployAndStop(run2[2], 3, 4), MatchingDamage(run2, 0.5f, cone)]);
        }
    }
}
