using Nimbril.Actions;
using static Nimbril.Direction;

namespace Nimbril;

public sealed partial class Info
{
    /// <summary>A locked car loses its lock in its first run, and goes with the second.</summary>
    [Demonstrates(EntityType.Locker)]
    public sealed class RemoveLocker : InfoController
    {
        protected override ActionX CreateAction()
        {
            Init(6, 6, TextID.Tutorial_RemoveLocker, EntityColor.Red);
            CreateBlocks((2, 0), (3, 0), (4, 0));
            var ambulance = CreateAmbulance(1, 1, Down);
            var pair = CreateCars(EntityColor.Red, (2, 1, Up), (4, 1, Left));
            var run = CreateCars(EntityColor.Red, (3, 2, Left), (3, 3, Left), (3, 5, Left));
            var firstMatch = MatchingDamage(run, Locker.DamagedTime, CreateLocker(run[0], 1));
            // A match asks who is locked while it is built.
            run[0].InfoLocker = null;
            return CreateTutorial(
            [
                DeployAndStop(run[2], 3, 4), firstMatch,
                Move(run[0], 3, 1, isExit: false), Matching([.. pair, run[0]]),
                Move(ambulance, 5, 1), ambulance.OnCollect(),
            ]);
        }
    }
}
