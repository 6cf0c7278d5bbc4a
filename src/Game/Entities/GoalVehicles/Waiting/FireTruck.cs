using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>Has broken down; one hit repairs it.</summary>
public sealed class FireTruck : WaitingVehicle
{
    public override EntityType Type => EntityType.FireTruck;

    public override int Score => Configs.FireTruckScore;

    public override TripleSprite? Sprites => MoveEnabled ? EntityFactory.Instance!.FireTruckLv2s : EntityFactory.Instance!.FireTruckLv1s;

    public float RepairTime => HitTime;

    protected override AudioClip? MoveSound => SoundFactory.FireTruckMove;

    protected override PropertyCurve[] SignAnimation => AnimationConfig.FireTruckRepair;

    protected override void ShowLevel()
    {
        base.ShowLevel();
        SetSprites(Sprites);
    }
}

public static partial class Configs
{
    public const int FireTruckScore = 150;
}
