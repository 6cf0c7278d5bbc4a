/*
 * Three runs in turn touch one mailbox, which no step collects or hides.
 */
using Nimbril.Actions;
using static Nimbril.Direction;

namespace Nimbril;

public sealed partial class Info
{
    /// <summary>The mailbox stays, and gives a letter for each run.</summary>
    [Demonstrates(EntityType.Mailbox2)]
    public sealed class CollectMail : InfoController
    {
        protected override ActionX CreateAction()
        {
            GetContextColors(out var a, out var b, out var c);
            Init(7, 7, a, b, c);
            var mailbox = CreateMailbox2(3, 3);
            var run1 = CreateCars(a, (2, 2, Right), (2, 3, Down), (2, 6, Left));
            var run2 = CreateCars(b, (4, 2, Up), (3, 2, Right), (0, 2, Down));
            var run3 = CreateCars(c, (4, 4, Up), (3, 4, Left), (0, 4, Down));
            // run2 ends at (2, 2) and run3 at (2, 4), both cells of run1, so the first match has
            // to clear them. CreateDamagedAction is called once for each run, which gives each
            // step an action of its own.
            return CreateTutorial(
                [Deploy(run1[2], 2, 4), MatchingDamage(run1, mailbox.CreateDamagedAction())],
                [Deploy(run2[2], 2, 2), MatchingDamage(run2, mailbox.CreateDamagedAction())],
                [Deploy(run3[2], 2, 4), MatchingDamage(run3, mailbox.CreateDamagedAction())]);
        }
    }
}
