using Engine;

namespace Nimbril;

/// <content>The building site, a <see cref="TargetToggle"/>.</content>
public abstract partial class BaseBoard<TCell>
{
    public TargetToggle CreateConstruction(int row, int column, bool isInfo)
        => CreateEntity<TargetToggle>(EntityFactory.Instance!.Construction, row, column,
            site => site.Construct(EntityType.Construction, TargetType.CollectConstruction, Configs.ConstructionScore, isInfo));
}

public static partial class Configs
{
    public const int ConstructionScore = 150;
}

public sealed partial class Board
{
    [Kind(EntityType.Construction, Goal = TargetType.CollectConstruction, Character = "builder")]
    internal Entity? ReadConstruction(int row, int column) => CreateConstruction(row, column, isInfo: false);
}

public sealed partial class EntityFactory
{
    public GameObject Construction => GetTemplate("Construction");
}

[Template("Entities/Construction")]
internal sealed class ConstructionTemplate() : EntityTemplate("objects/site-off")
{
    private const string Body = "Body";

    public override void Build(GameObject root)
    {
        base.Build(root);
        var (off, on) = (Resources.Load<Sprite>("objects/site-off"), Resources.Load<Sprite>("objects/site-on"));
        root.With<Animator>(animator => animator.Clips.AddRange(
        [
            new Clip("Reset") { { Body, (0, off) } },
            new Clip("On")
            {
                { Body, (0, off), (0.12f, on) },
                { Body, ClipProperty.ScaleX, "0:1 0.12:1.15 0.22:0.92 0.32:1.04 0.4:1" },
                { Body, ClipProperty.ScaleY, "0:1 0.12:0.8 0.22:1.15 0.32:0.97 0.4:1" },
            },
            new Clip("Off")
            {
                { Body, (0, on), (0.15f, off) },
                { Body, ClipProperty.ScaleY, "0:1 0.15:0.85 0.3:1" },
            },
        ]));
        root.With<TargetToggleAnimator>(static animation => (animation.OnTime, animation.OffTime) = (0.4f, 0.3f));
    }
}
