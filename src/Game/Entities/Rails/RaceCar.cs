using Engine;

namespace Nimbril;

/// <summary>Races along its track whenever it can.</summary>
public sealed class RaceCar : PathVehicle
{
    public static int Count => GetCount(EntityType.RaceCar);

    public override EntityType Type => EntityType.RaceCar;

    public override TargetType TargetType => TargetType.HelpRaceCar;

    public override int Score => Configs.RaceCarScore;

    public override TripleSprite? Sprites => EntityFactory.Instance!.RaceCars;

    protected override SpeedData SpeedData => MainGameConfig.Instance!.RaceCarSpeed;

    protected override float MoveDelayTime => MainGameConfig.Instance!.RaceCarMoveDelayTime;

    protected override EaseType MoveEaseType => MainGameConfig.Instance!.RaceCarMoveEaseType;

    protected override AudioClip? StartMoveSound => SoundFactory.RaceCar;

    protected override GameObject? MoveEffectTemplate => EffectFactory.Instance?.RaceCarMove;

    protected override GameObject RoadTemplate => EntityFactory.Instance!.RaceCarRoad;

    public override void UpdateSprite()
    {
        base.UpdateSprite();
        if (_direction == Direction.Left && _spriteRenderer is { } picture)
            (picture.Sprite, picture.FlipX) = (EntityFactory.Instance!.RaceCarLeft, false);
    }
}

public static partial class Configs
{
    public const int RaceCarScore = 250;
}
