namespace Nimbril;

/// <summary>
/// A level of the saga that brings a new kind of thing shows what that does at each try. A new goal is shown only once: a player who
/// tries again finds it behind the info button.
/// </summary>
[LevelStep(LevelMoment.Start, 600)]
internal sealed class NewEntityStep : LevelStep
{
    /// <summary>The last level that has begun with one.</summary>
    private const string ShownKey = "demonstrated_level";

    public override bool IsDue => MainGame.IsSagaLevel && MainGame.GameController is SagaController && IsNews(MainGame.LevelData);

    public override void Run(Callback done) => Info.Play(CreateScript(MainGame.LevelData), () =>
    {
        LocalPrefs.SetInt(ShownKey, MainGame.Level);
        done();
    });

    private static bool IsNews(LevelData levelData) => levelData.Level >= GamePrefs.MaxLevel
        && (LocalPrefs.GetInt(ShownKey) != levelData.Level || levelData.NewEntityType != levelData.TargetType.GetEntityType())
        && CreateScript(levelData) is not null;

    private static Info.InfoController? CreateScript(LevelData levelData) => Info.CreateInfo(levelData.NewEntityType, isNew: true);
}
