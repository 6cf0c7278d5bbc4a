namespace Nimbril;

/// <summary>The first hard levels begin and end with a word that goes by itself, unless the story has the word.</summary>
[LevelStep(LevelMoment.Start, 120)]
[LevelStep(LevelMoment.Won, 120)]
[LevelStep(LevelMoment.Lost, 130)]
internal sealed class HardLevelStep : LevelStep
{
    private const int LastLevel = 30;
    private const float ReadingTime = 2;

    /// <summary>The last level that was warned of.</summary>
    private const string WarnedKey = "warned_level";

    public override bool IsDue => MainGame.GameController.Teaches && MainGame.IsSagaLevel && (Moment == LevelMoment.Start
        ? Warns(MainGame.Level) && !Interruption.HasCome
        : IsFirstHard(MainGame.Level) && Interruption.HasRoom);

    /// <summary>Before the first try.</summary>
    internal static bool Warns(int level) => IsFirstHard(level) && LocalPrefs.GetInt(WarnedKey) != level;

    private static bool IsFirstHard(int level) => level <= LastLevel && LevelConfig.IsHardLevel(level);

    public override void Run(Callback done)
    {
        var (text, mood) = TutorialHardLevel.GetMessage(Moment == LevelMoment.Start, Moment == LevelMoment.Won);
        Interruption.Note();
        if (Moment == LevelMoment.Start)
            LocalPrefs.SetInt(WarnedKey, MainGame.Level);
        PanelHelper.ShowTutorial(TutorialStepID.Non, text, callback: null, isLeft: false, (int)mood);
        MainGame.DelayCall(ReadingTime, () => PanelHelper.GetDialogue()!.GetComponent<Pellwright.IPopupBehaviour>()!.CloseWith(done));
    }
}
