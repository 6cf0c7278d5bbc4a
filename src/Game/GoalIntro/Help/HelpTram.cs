/*
 * Plays two passes that mirror each other, one tram heading right in row 2 and one heading left in
 * row 4, each moving after the run in its row has matched.
 */
using Nimbril.Actions;
using static Nimbril.Direction;

namespace Nimbril;

public sealed partial class Info
{
    /// <summary>Each crosses the board when its own rails are free.</summary>
    [Demonstrates(EntityType.Tram)]
    public sealed class HelpTram : InfoController
    {
        protected override ActionX CreateAction()
        {
            GetContextColors(out var a, out var b);
            Init(7, 7, a, b);
            var (tram1, run1) = (CreateTram(2, 1, Right, 4), CreateCars(a, (2, 2, Left), (2, 3, Left), (2, 6, Left)));
            // Columns count down here: the car from (4, 0) stops at (4, 2), beside (4, 3) and (4,
            // 4).
            var (tram2, run2) = (CreateTram(4, 5, Left, 4), CreateCars(b, (4, 4, Right), (4, 3, Right), (4, 0, Right)));
            return CreateTutorial(
                [Deploy(run1[2], 2, 4), Matching(run1), tram1.Move()],
                [Deploy(run2[2], 4, 2), Matching(run2), tram2.Move()]);
        }
    }
}
