/*
 * Supplies the type, score, sprites and move sound of the garbage truck; its idling, moving and
 * exit come from DriveOffVehicle and GoalVehicle.
 */
using Engine;

namespace Nimbril;

public sealed class GarbageTruck : DriveOffVehicle
{
    public override EntityType Type => EntityType.GarbageTruck;

    public override int Score => Configs.GarbageTruckScore;

    public override TripleSprite? Sprites => EntityFactory.Instance!.GarbageTrucks;

    public GameObject GarbageTruckObject => Body;

    protected override AudioClip? MoveSound => SoundFactory.GarbageTruck;
}

public static partial class Configs
{
    public const int GarbageTruckScore = 150;
}
