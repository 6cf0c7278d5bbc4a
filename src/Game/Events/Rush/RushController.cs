using Engine;

namespace Nimbril;

/// <summary>A level of the rush is free, but whoever doesn't win it is back at the beginning of its stage.</summary>
[LevelPolicy(LevelType.Rush)]
internal sealed class RushController(MainGame mainGame) : ChallengeController(mainGame)
{
    protected override ChallengeType ChallengeType => ChallengeType.Rush;

    protected override int MaxLevel => RushConfig.MaxLevel;

    protected override string LogEventName => RushConfig.LogEventName;

    protected override TextID LevelLabelTextID => TextID.Maingame_Text_Rush;

    protected override int VideoChangeCarCount
    {
        get => GamePrefs.GetRushVideoChangeCarCount(MainGame.Level);
        set => GamePrefs.SetRushVideoChangeCarCount(MainGame.Level, value);
    }

    private int StartLevel => MainGame.Level - (MainGame.Level - 1) % RushConfig.LevelsPerStage;

    protected override void TakeStake() => GamePrefs.SetChallengeNextLevel(ChallengeType, StartLevel);

    protected override void OnLoadFailed()
    {
        GamePrefs.SetChallengeNextLevel(ChallengeType, MainGame.Level);
        Leave();
    }

    protected override void ShowRetry(Sprite? target) => PanelHelper.ShowRushLose(MainGame.Level, target, () =>
    {
        GamePrefs.SetChallengeCurrentLevel(ChallengeType, StartLevel);
        MainGame.Restart(isRetry: true);
    }, Leave);

    public override void ShowLevelInfo(LevelType levelType, int level, int subLevel, bool isRetry)
        => base.ShowLevelInfo(levelType, StartLevel, subLevel, isRetry);

    public override void ShowConfirmQuitLevel()
    {
        var warning = MainGame.Level > StartLevel ? TextID.Text_Content_Quit_Level_Rush : TextID.Text_Confirm_Quit_Level;
        SetCostIcon(PanelHelper.ShowConfirmQuitLevel(warning, MainGame.Quit, null, null), icon: null, 0);
    }
}
