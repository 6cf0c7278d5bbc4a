/*
 * Plays four rounds, in which a run is matched in the lane ahead of an ambulance, which then
 * drives to the edge and is collected. The lanes form a ring and share no cell, so no round has to
 * wait for another.
 */
using Nimbril.Actions;
using static Nimbril.Direction;

namespace Nimbril;

public sealed partial class Info
{
    /// <summary>Four ambulances leave, one to each side.</summary>
    [Demonstrates(EntityType.Ambulance)]
    public sealed class HelpAmbulance : InfoController
    {
        protected override ActionX CreateAction()
        {
            GetContextColors(out var a, out var b, out var c, out var d);
            Init(7, 7, a, b, c, d);
            var (ambulance1, run1) = (CreateAmbulance(1, 2, Right), CreateCars(a, (1, 3, Left), (1, 4, Left), (1, 6, Left)));
            var (ambulance2, run2) = (CreateAmbulance(2, 5, Down), CreateCars(b, (3, 5, Down), (4, 5, Up), (6, 5, Up)));
            var (ambulance3, run3) = (CreateAmbulance(5, 4, Left), CreateCars(c, (5, 3, Left), (5, 2, Right), (5, 0, Right)));
            var (ambulance4, run4) = (CreateAmbulance(4, 1, Up), CreateCars(d, (3, 1, Down), (2, 1, Down), (0, 1, Down)));
            // Ambulance 1 in (1, 2) has cars in columns 3 to 5 ahead of it once the third is
            // deployed; when they are gone it can drive to column 6, where the third car stood.
            return CreateTutorial(
                [Deploy(run1[2], 1, 5), Matching(run1), Move(ambulance1, 1, 6), ambulance1.OnCollect()],
                [Deploy(run2[2], 5, 5), Matching(run2), Move(ambulance2, 6, 5), ambulance2.OnCollect()],
                [Deploy(run3[2], 5, 1), Matching(run3), Move(ambulance3, 5, 0), ambulance3.OnCollect()],
                [Deploy(run4[2], 1, 1), Matching(run4), Move(ambulance4, 0, 1), ambulance4.OnCollect()]);
        }
    }
}
