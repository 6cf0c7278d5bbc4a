using Engine;

namespace Nimbril;

/// <summary>A pile of tires for matches of any colour.</summary>
public sealed class TireTray : EntityTray
{
    public override EntityType Type => EntityType.TireTray;

    public override int Score => Configs.TireTrayScore;

    public override TargetType TargetType => TargetType.CollectTire;

    public override GameObject ItemTemplate => EntityFactory.Instance!.Tire;

    public override float ItemOffsetX => 0.05f;

    public override float ItemOffsetY => -0.23f;

    public override float ItemStepX => 1.01f;

    public override float ItemStepY => 0.85f;

    public override float LayerOffsetY => 0.32f;

    public void Construct(int tireCount, bool isInfo) => Construct(2, 2, tireCount, null, isInfo);
}

public static partial class Configs
{
    public const int TireTrayScore = 200;
}
