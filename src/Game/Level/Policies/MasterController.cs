namespace Nimbril;

/// <summary>Behind the last level of the saga the player goes on with hard ones that he has won before.</summary>
[LevelPolicy(LevelType.Master)]
internal sealed class MasterController(MainGame mainGame) : SagaController(mainGame)
{
    private const string WelcomeKey = "mt_welcome";

    public override LevelData? LoadLevelData()
    {
        MainGame.Sublevel = GamePrefs.MasterCurrentLevel;
        return LevelData.LoadMaster(MainGame.Sublevel);
    }

    /// <summary>The first time, the player hears that he has won them all.</summary>
    public override void ShowStart(Callback callback)
    {
        if (LocalPrefs.GetBool(WelcomeKey))
        {
            base.ShowStart(callback);
            return;
        }
        LocalPrefs.SetBool(WelcomeKey, true);
        PanelHelper.GetInstance<ILevelMessage>()!.OnShow(TextManager.GetText(TextID.Message_All_Levels_Won),
            UIFactory.GetCharacter(TargetType.None, "winning"), () => base.ShowStart(callback));
    }

    protected override void OpenNextLevel() => GamePrefs.NextMasterLevel();

    protected override void OnLoadFailed()
    {
        GamePrefs.RefundLife();
        OpenNextLevel();
        PlayAgain();
    }

    /// <summary>Each master level has the same number, so that no result can be kept.</summary>
    protected override int KeepResult() => MainGame.LevelData.GetStars(MainGame.Score);
}
