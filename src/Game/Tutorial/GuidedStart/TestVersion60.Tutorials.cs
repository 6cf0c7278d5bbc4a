using Nimbril.Tutorials;

namespace Nimbril;

/// <content>Three lessons are told differently.</content>
public static partial class TestVersion60
{
    /// <summary>Null for a lesson that stays as it is.</summary>
    internal static Tutorial? CreateTutorial(TutorialParams script) => script.TutorialType switch
    {
        Tutorials.TutorialType.CollectBox => CreateTutorialCollectBox(script),
        Tutorials.TutorialType.MatchCarVertical => CreateTutorialMatchCarVertical(script),
        Tutorials.TutorialType.HelpAmbulance
            => Tutorial.CreateTutorial(script, [static (tutorial, deploy) => tutorial.DeployCar(deploy, skipDeployCar: true)]),
        _ => null,
    };

    private static Tutorial CreateTutorialCollectBox(TutorialParams script)
    {
        var tutorial = Tutorial.CreateTutorial(script,
            [Tutorial.Explained("DropCar", TutorialTexts.Get(TutorialTextID.DropCarHorizontally), script.PopupPosition)], static step =>
            {
                step.NewMoveHandler = static next
                    => TutorialHelper.ShowOverlay(MainGame.Instance.MoveController.MovesText.transform.Parent!.gameObject.Rect!, next);
                step.StartTutorialHandler = Tutorial.Named("Moves", static next => TutorialHelper.ShowPopup(
                    new(TutorialTexts.Get(TutorialTextID.GuideMoves), new PopupPosition(0, Pivot.Top))
                    {
                        RaycastTarget = true,
                        HideDoneCallback = () => TutorialHelper.HideOverlay(next),
                    }));
            });
        tutorial.LastStep2(Tutorial.ShowGoal("Target", TutorialTexts.Get(TutorialTextID.GuideTarget),
            script.PopupPosition2, EntityType.Box));
        return tutorial;
    }

    private static Tutorial CreateTutorialMatchCarVertical(TutorialParams script)
    {
        var tutorial = Tutorial.CreateTutorial(script,
            [Tutorial.Explained("DropCarVertical", TutorialTexts.Get(TutorialTextID.DropCarVertically), script.PopupPosition)]);
        tutorial.LastStep2(Tutorial.Named("CarMoveOut", next => TutorialHelper.ShowPopup(
            new(TutorialTexts.Get(TutorialTextID.GuideCarMoveOut), script.PopupPosition2)
            {
                RaycastTarget = true,
                HideDoneCallback = next,
            })));
        return tutorial;
    }
}
