namespace Nimbril;

/// <summary>
/// A level of the saga that brings a new kind of thing first shows what that does, unless its tutorial does so. A player who tries
/// again finds it behind the goal.
/// </summary>
[LevelStep(LevelMoment.Start, 600)]
internal sealed class NewEntityStep : LevelStep
{
    public override bool IsDue => MainGame.IsSagaLevel && MainGame.GameController is SagaController && MainGame.Tutorial is null
        && IsNews(MainGame.LevelData);

    public override void Run(Callback done) => Info.Play(CreateScript(MainGame.LevelData), done);

    internal static bool IsNews(LevelData levelData)
        => levelData.Level >= GamePrefs.MaxLevel && LocalPrefs.GetCountLoseAtLevel(levelData.Level) == 0
            && CreateScript(levelData) is not null;

    private static Info.InfoController? CreateScript(LevelData levelData) => Info.CreateInfo(levelData.NewEntityType, isNew: true);
}
