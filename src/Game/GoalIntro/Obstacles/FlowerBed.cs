/*
 * Lets two runs form on top of a row of blocks, the second from a car that moves up after the
 * first match, until the ambulance can leave along row 3.
 */
using Nimbril.Actions;
using static Nimbril.Direction;

namespace Nimbril;

public sealed partial class Info
{
    /// <summary>Cars stop in front of a bed.</summary>
    [Demonstrates(EntityType.Block)]
    public sealed class FlowerBed : InfoController
    {
        protected override ActionX CreateAction()
        {
            GetContextColors(out var a, out var b);
            Init(7, 9, a, b);
            CreateBlocks((4, 2), (4, 3), (4, 4), (4, 5), (4, 6));
            var ambulance = CreateAmbulance(3, 6, Left);
            var run1 = CreateCars(a, (3, 4, Right), (3, 5, Left), (0, 3, Down));
            // Both third cars start at (0, 3) and stop at (3, 3), above the block at (4, 3). The
            // car at (2, 4) fills (3, 4) only after run1 has left it.
            var run2 = CreateCars(b, (3, 2, Down), (2, 4, Down), (0, 3, Down));
            return CreateTutorial(
                [Deploy(run1[2], 3, 3), Matching(run1), Move(run2[1], 3, 4, isExit: false), Move(ambulance, 3, 5)],
                [Deploy(run2[2], 3, 3), Matching(run2), Move(ambulance, 3, 5, 3, 0), ambulance.OnCollect()]);
        }
    }
}
