using Engine;

namespace Nimbril;

/// <summary>The levels of the saga. A win opens the next one and gives the life back.</summary>
[LevelPolicy(LevelType.Saga)]
internal sealed class SagaController(MainGame mainGame) : GameController(mainGame)
{
    private const int MinLevelSwapColor = 5;

    public override int MaxSameColor => MainGame.Level < 46 ? 2 : 3;

    public override int ColorRepeat => MainGame.Level switch
    {
        < 16 => 1,
        < 151 => 2,
        _ => 3,
    };

    /// <summary>The first levels are played in the colours in which they were drawn.</summary>
    public override bool SwapColorEnabled => MainGame.Level >= MinLevelSwapColor;

    public override void Init()
    {
        MainGame.Level = GamePrefs.CurrentLevel;
        GamePrefs.ForgetRemovedLife();
        GamePrefs.ResetWinstreakTemp();
        if (!GamePrefs.HasUnlimitedLives)
            GamePrefs.RemoveLife();
    }

    public override LevelData? LoadLevelData() => LevelData.LoadSaga(MainGame.Level);

    public override void OnWin()
    {
        var (level, score) = (MainGame.Level, MainGame.Score);
        GamePrefs.RefundLife();
        GamePrefs.AddWinstreak();
        GamePrefs.UpdateScores(level, score);
        GamePrefs.UpdateStar(level, MainGame.LevelData.GetStars(score));
        if (level >= GamePrefs.MaxLevel)
            GamePrefs.SetMaxLevel(level + 1);
        Game.Current.Scenes.Load(Scenes.MainGame);
    }

    public override void OnLose() => Game.Current.Scenes.Load(Scenes.MainGame);
}
