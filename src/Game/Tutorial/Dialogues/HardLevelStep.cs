using System.Collections.Generic;
using Engine;
using Pellwright;

namespace Nimbril;

/// <summary>The first hard levels begin and end with a word that goes by itself.</summary>
[LevelStep(LevelMoment.Start, 120)]
[LevelStep(LevelMoment.Won, 120)]
[LevelStep(LevelMoment.Lost, 130)]
internal sealed class HardLevelStep : LevelStep
{
    private const int LastLevel = 30;
    private const float TimeToRead = 2;

    public override bool IsDue => MainGame.GameController.Teaches && MainGame.IsSagaLevel && MainGame.Level <= LastLevel
        && LevelConfig.IsHardLevel(MainGame.Level);

    public override void Run(Callback done)
    {
        var (text, mood) = TutorialHardLevel.GetMessage(Moment == LevelMoment.Start, Moment == LevelMoment.Won);
        Interruption.Note();
        PanelHelper.ShowTutorial(TutorialStepID.Non, text, callback: null, isLeft: false, (int)mood);
        MainGame.StartRoutine(CloseWhenRead(PanelHelper.GetDialogue()!, done));
    }

    private static IEnumerator<Pause> CloseWhenRead(IDialogue dialogue, Callback done)
    {
        yield return Pause.Until(() => dialogue.IsSaid);
        var end = Clock.Time + TimeToRead;
        // Whoever tries again knows it by heart.
        yield return Pause.Until(() => Clock.Time >= end || Input.Touch is { Phase: TouchPhase.Began });
        dialogue.GetComponent<IPopupBehaviour>()!.CloseWith(done);
    }
}
