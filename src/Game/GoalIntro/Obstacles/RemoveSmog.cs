/*
 * Matches a run right behind a wall of smog, removes the three pieces together, and then lets the
 * ambulance through.
 */
using Nimbril.Actions;
using static Nimbril.Direction;

namespace Nimbril;

public sealed partial class Info
{
    /// <summary>A run blows away the smog beside it.</summary>
    [Demonstrates(EntityType.Smog)]
    public sealed class RemoveSmog : InfoController
    {
        protected override ActionX CreateAction()
        {
            Init(5, 6, TextID.Tutorial_RemoveSmog, DefaultColor);
            var ambulance = CreateAmbulance(2, 1, Right);
            var (smog1, smog2, smog3) = (CreateSmog(1, 2), CreateSmog(2, 2), CreateSmog(3, 2));
            // The car from (2, 5) stops at (2, 3), between the other two, so the run stands in
            // column 3 beside smog in rows 1 to 3. It also frees row 2 for the ambulance.
            var run = CreateCars(DefaultColor, (1, 3, Left), (3, 3, Left), (2, 5, Left));
            return CreateTutorial(
            [
                DeployAndStop(run[2], 2, 3), Matching(run),
                Parallel.Create(smog1.OnDamaged(), smog2.OnDamaged(), smog3.OnDamaged()),
                Move(ambulance, 2, 5), ambulance.OnCollect(),
            ]);
        }
    }
}
