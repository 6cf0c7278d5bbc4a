using Engine;

namespace Nimbril;

/// <summary>Three cells in a line; it faces across them.</summary>
public sealed class Bench : TargetNxM
{
    public const int HitCount = 3;

    private Direction _direction = Direction.None;

    public override EntityType Type => EntityType.Bench;

    public override Direction Direction => _direction;

    public override int Score => Configs.BenchScore;

    public override TargetType TargetType => TargetType.CollectBench;

    protected override GameObject? DamageEffect => EffectFactory.Instance!.GetBench(_direction);

    public void Construct(Direction direction, bool isInfo)
    {
        (_direction, InfoOnly) = (direction, isInfo);
        var isUpright = direction.IsHorizontal();
        Construct(isUpright ? 3 : 1, isUpright ? 1 : 3, HitCount);
    }

    protected override void UpdateSprite()
    {
        _spriteRenderer.Sprite = EntityFactory.Instance!.GetBench(_level, _direction);
        _spriteRenderer.FlipX = _level == 3 && _direction == Direction.Left;
    }
}

public static partial class Configs
{
    public const int BenchScore = 200;
}
