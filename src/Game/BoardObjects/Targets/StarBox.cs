using Engine;

namespace Nimbril;

/// <summary>Opens hit by hit until its star is free.</summary>
[Resource("Entities/StarBoxConfig")]
public sealed class StarBoxConfig : TargetMultipleHitConfig
{
    public override GameObject Template => EntityFactory.Instance!.StarBox;

    public override int TotalLevel => 3;

    public override float ChangeTime => 0.4f;

    public override float CollectTime => 0.25f;

    /// <summary>What its demonstration says.</summary>
    public string TutorialText => TextManager.GetText(TextID.Tutorial_Star_Box);
}

public sealed partial class TargetMultipleHit2
{
    public static StarBoxConfig? StarBoxConfig => LoadConfig<StarBoxConfig>();

    public static Entity? CreateStarBox(int row, int column, CreateEntityParams createParams)
        => CreateStarBox(createParams.Board, row, column);

    public static TargetMultipleHit2? CreateStarBox(IBoard board, int row, int column)
        => Create(board, row, column, EntityType.StarBox, StarBoxConfig);
}

public sealed partial class Board
{
    [Kind(EntityType.StarBox, Goal = TargetType.CollectStar, Icon = "objects/star-box-1")]
    internal Entity? ReadStarBox(int row, int column) => TargetMultipleHit2.CreateStarBox(row, column, _createEntityParams);
}

public sealed partial class EntityFactory
{
    public GameObject StarBox => GetTemplate("StarBox");
}

[Template("Entities/StarBox")]
internal sealed class StarBoxTemplate() : EntityTemplate("objects/star-box-3")
{
    private const string Body = "Body";
    private const int Levels = 3;

    public override void Build(GameObject root)
    {
        base.Build(root);
        root.With<Animator>(static animator =>
        {
            for (var level = Levels; level > 0; level--)
                animator.Clips.Add(CreateLevel(level));
            animator.Clips.Add(new Clip(AnimationNames.Collect)
            {
                { Body, (0, GetPicture(1)) },
                { Body, ClipProperty.ScaleX, "0:1 0.08:1.15 0.2:0.9 0.25:1" },
                { Body, ClipProperty.ScaleY, "0:1 0.08:0.82 0.2:1.2 0.25:1" },
            });
        });
    }

    /// <summary>Jumps from the picture of the level before into its own.</summary>
    private static Clip CreateLevel(int level) => new(AnimationNames.GetLevelName(level))
    {
        { Body, (0, GetPicture(level + 1)), (0.12f, GetPicture(level)) },
        { Body, ClipProperty.ScaleX, "0:1 0.12:1.2 0.22:0.9 0.32:1.05 0.4:1" },
        { Body, ClipProperty.ScaleY, "0:1 0.12:0.75 0.22:1.18 0.32:0.96 0.4:1" },
    };

    private static Sprite? GetPicture(int level) => Resources.Load<Sprite>($"objects/star-box-{System.Math.Min(level, Levels)}");
}
