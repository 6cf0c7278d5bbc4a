/*
 * Places four cones around one run and damages them all with its single match.
 */
using Nimbril.Actions;
using static Nimbril.Direction;

namespace Nimbril;

public sealed partial class Info
{
    /// <summary>A run clears all cones beside it. Coloured cones get cars of their colour.</summary>
    [Demonstrates(EntityType.TrafficCone)]
    public sealed class RemoveTrafficCone(EntityColor color) : InfoController
    {
        /// <summary>
        /// The catalogue creates scripts without arguments, so it needs this constructor.
        /// </summary>
        public RemoveTrafficCone() : this(EntityColor.None) { }

        protected override ActionX CreateAction()
        {
            // Only the cars fall back to the context colour; the cones keep None and stay
            // uncoloured.
            var carColor = color == EntityColor.None ? ContextColor : color;
            Init(5, 7, TextID.Tutorial_RemoveTrafficCone, carColor);
            var (cone1, cone2) = (CreateTrafficCone(1, 2, 1, color), CreateTrafficCone(1, 4, 1, color));
            var (cone3, cone4) = (CreateTrafficCone(3, 2, 1, color), CreateTrafficCone(3, 4, 1, color));
            // The run ends up in columns 2 to 4 of row 2, with a cone above and below each end.
            var run = CreateCars(carColor, (2, 2, Right), (2, 3, Left), (2, 6, Left));
            return CreateTutorial([DeployAndStop(run[2], 2, 4), MatchingDamage(run, 0.5f, cone1, cone2, cone3, cone4)]);
        }
    }
}
