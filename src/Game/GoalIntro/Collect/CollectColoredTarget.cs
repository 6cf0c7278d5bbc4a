/*
 * One script serves five kinds of coloured target: a run of the own colour collects the first
 * target, a run of another colour leaves the second as it is, and a last run of the own colour
 * collects that. The base class holds the script, and the derived types supply only the target
 * type and the text.
 */
using Nimbril.Actions;
using static Nimbril.Direction;

namespace Nimbril;

public sealed partial class Info
{
    /// <summary>Only runs of its own colour collect such a target: one of another colour touches the second in vain.</summary>
    public abstract class CollectColoredTarget(TargetType goal, InfoTextID textID) : InfoController
    {
        protected override ActionX CreateAction()
        {
            // The factory is looked up by target type, and the ! only silences the compiler: a
            // type without a factory would throw at createTarget(2, 2).
            var (own, createTarget) = (goal.GetEntityColor(), GetFuncCreateTarget1Hit(goal)!);
            GetContextColors(own, out var other, out _);
            Init(5, 7, textID, own, own);
            var (target1, target2) = (createTarget(2, 2), createTarget(4, 3));
            var run1 = CreateCars(own, (2, 3, Left), (2, 4, Left), (2, 6, Left));
            var wrong = CreateCars(other, (3, 3, Down), (1, 3, Down), (0, 3, Down));
            var run2 = CreateCars(own, (3, 2, Right), (3, 4, Left), (3, 6, Left));
            // The cars of wrong can drop to (2, 3) and (1, 3) only after run1 has cleared (2, 3).
            // Their match includes (3, 3), right above target2 at (4, 3), yet no action on the
            // target follows. run2[1] then slides into the freed (3, 3), which also empties (3, 4)
            // for run2[2].
            return CreateTutorial(
                [
                    DeployAndStop(run1[2], 2, 5), Matching(run1), target1.CreateCollectAction(),
                    Parallel.Create(Move(wrong[1], 2, 3, isExit: false), Move(wrong[2], 1, 3, isExit: false)), Matching(wrong),
                    Move(run2[1], 3, 3, isExit: false),
                ],
                [DeployAndStop(run2[2], 3, 4), Matching(run2), target2.CreateCollectAction()]);
        }
    }

    /// <summary>
    /// Colour and factory both come from the target type, so the type, the text and the entity in
    /// the attribute must name the same thing.
    /// </summary>
    [Demonstrates(EntityType.AtomicBarrel)]
    public sealed class CollectAtomicBarrel() : CollectColoredTarget(TargetType.CollectAtomicBarrel, InfoTextID.CollectAtomicBarrel);

    [Demonstrates(EntityType.Mailbox)]
    public sealed class CollectMailbox() : CollectColoredTarget(TargetType.CollectMailbox, InfoTextID.CollectMailbox);

    [Demonstrates(EntityType.PhoneBox)]
    public sealed class CollectPhoneBox() : CollectColoredTarget(TargetType.CollectPhoneBox, InfoTextID.CollectPhoneBox);

    [Demonstrates(EntityType.Tree)]
    public sealed class CollectTree() : CollectColoredTarget(TargetType.CollectTree, InfoTextID.CollectTree);

    [Demonstrates(EntityType.WateringCan)]
    public sealed class CollectWateringCan() : CollectColoredTarget(TargetType.CollectWateringCan, InfoTextID.CollectWateringCan);
}
