using Engine;

namespace Nimbril;

/// <summary>Behind the last level of the saga the player goes on with hard ones that he has won before.</summary>
[LevelPolicy(LevelType.Master)]
internal sealed class MasterController(MainGame mainGame) : SagaController(mainGame)
{
    protected override int VideoChangeCarCount
    {
        get => GamePrefs.MasterVideoChangeCarCount;
        set => GamePrefs.MasterVideoChangeCarCount = value;
    }

    protected override int RatedLevel => MainGame.Sublevel;

    public override LevelData? LoadLevelData()
    {
        MainGame.Sublevel = GamePrefs.MasterCurrentLevel;
        MainGame.LevelIcon = Resources.Load<Sprite>("icons/icon-crown");
        return LevelData.LoadMaster(MainGame.Sublevel);
    }

    public override void ShowLevelInfo(LevelType levelType, int level, int subLevel, bool isRetry)
        => PanelHelper.ShowMasterLevelInfo(subLevel, _ => ReplayWithBeginItems(levelType, level, subLevel, isRetry), Leave);

    protected override void OpenNextLevel() => GamePrefs.NextMasterLevel();

    protected override void PrepareNextLevel() => MainMenu.NewInfinityLevel = true;

    protected override void OnLoadFailed()
    {
        GamePrefs.RefundLife();
        OpenNextLevel();
        PlayAgain();
    }

    /// <summary>Each master level has the same number, so that no result can be kept.</summary>
    protected override void KeepResult() { }
}
