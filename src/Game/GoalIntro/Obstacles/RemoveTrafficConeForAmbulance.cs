/*
 * Clears two cones with one run standing between them, then drives the ambulance along the row
 * they blocked. Being marked new, it is found only by a search for new scripts.
 */
using Nimbril.Actions;
using static Nimbril.Direction;

namespace Nimbril;

public sealed partial class Info
{
    /// <summary>One run clears both cones out of the ambulance's way.</summary>
    [Demonstrates(EntityType.TrafficCone, IsNew = true)]
    public sealed class RemoveTrafficConeForAmbulance : InfoController
    {
        protected override ActionX CreateAction()
        {
            Init(5, 7, TextID.Tutorial_RemoveTrafficCone, ContextColor);
            var ambulance = CreateAmbulance(2, 1, Right);
            var (cone1, cone2) = (CreateTrafficCone(2, 2, 1), CreateTrafficCone(2, 4, 1));
            // The car from (4, 3) stops at (3, 3). The middle car at (2, 3) then has a cone on
            // either side.
            var run = CreateCars(ContextColor, (1, 3, Down), (2, 3, Up), (4, 3, Up));
            return CreateTutorial([DeployAndStop(run[2], 3, 3), MatchingDamage(run, 0.5f, cone1, cone2),
                Move(ambulance, 2, 6), Collect(ambulance)]);
        }
    }
}
