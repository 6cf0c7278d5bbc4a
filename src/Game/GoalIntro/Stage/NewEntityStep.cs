namespace Nimbril;

/// <summary>A level of the saga that brings a new kind of thing first shows what that does.</summary>
[LevelStep(LevelMoment.Start, 600)]
internal sealed class NewEntityStep : LevelStep
{
    public override bool IsDue => MainGame.IsSagaLevel && MainGame.GameController is SagaController && CreateScript() is not null;

    public override void Run(Callback done) => Info.Play(CreateScript(), done);

    private static Info.InfoController? CreateScript() => Info.CreateInfo(MainGame.LevelData.NewEntityType, isNew: true);
}
