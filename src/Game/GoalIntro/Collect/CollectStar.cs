/*
 * Two runs change a star box and a third collects it; the method that creates the box is added to
 * InfoController here as well.
 */
using Nimbril.Actions;
using static Nimbril.Direction;

namespace Nimbril;

public sealed partial class Info
{
    /// <summary>Three runs free the star.</summary>
    [Demonstrates(EntityType.StarBox)]
    public sealed class CollectStar : InfoController
    {
        protected override ActionX CreateAction()
        {
            GetContextColors(out var a, out var b, out var c);
            // StarBoxConfig must be set before this runs: the ! only silences the compiler, and a
            // null would throw here.
            Init(7, 7, TargetMultipleHit2.StarBoxConfig!.TutorialText, a, b, c);
            var box = CreateStarBox(3, 3);
            var run1 = CreateCars(a, (2, 4, Left), (4, 4, Left), (3, 6, Left));
            var run2 = CreateCars(b, (2, 2, Right), (2, 3, Down), (2, 6, Left));
            var run3 = CreateCars(c, (4, 2, Right), (4, 3, Up), (4, 6, Left));
            // run2 and run3 end at (2, 4) and (4, 4), where run1 stood, so run1 has to go first.
            return CreateTutorial(
                [Deploy(run1[2], 3, 4), MatchingDamage(run1, box.ChangeTime, box)],
                [Deploy(run2[2], 2, 4), MatchingDamage(run2, box.ChangeTime, box)],
                [Deploy(run3[2], 4, 4), MatchingDamage(run3, box.CollectTime, box), box.CreateCollectAction()]);
        }
    }

    public abstract partial class InfoController
    {
        /// <summary>
        /// Add returns the wrapper, so the script can use it at once. The ! does no check: a null
        /// from the factory would go on into the constructor.
        /// </summary>
        protected InfoTargetMultipleHit2 CreateStarBox(int row, int column)
            => Add(new InfoTargetMultipleHit2(TargetMultipleHit2.CreateStarBox(_board, row, column)!));
    }
}
