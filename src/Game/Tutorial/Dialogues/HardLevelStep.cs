namespace Nimbril;

/// <summary>The first hard levels begin and end with a word that goes by itself.</summary>
[LevelStep(LevelMoment.Start, 120)]
[LevelStep(LevelMoment.Won, 120)]
[LevelStep(LevelMoment.Lost, 110)]
internal sealed class HardLevelStep : LevelStep
{
    private const int LastLevel = 30;
    private const float ReadingTime = 2;

    public override bool IsDue => MainGame.GameController.Teaches && MainGame.IsSagaLevel
        && MainGame.Level <= LastLevel && LevelConfig.IsHardLevel(MainGame.Level);

    public override void Run(Callback done)
    {
        var (text, mood) = TutorialHardLevel.GetMessage(Moment == LevelMoment.Start, Moment == LevelMoment.Won);
        PanelHelper.ShowTutorial(TutorialStepID.Non, text, callback: null, isLeft: false, (int)mood);
        MainGame.DelayCall(ReadingTime, () => PanelHelper.GetDialogue()!.GetComponent<Pellwright.IPopupBehaviour>()!.CloseWith(done));
    }
}
