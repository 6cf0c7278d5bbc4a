/*
 * Describes a target of two by two cells that starts with four hits; TargetNxM does the rest and
 * calls back for the picture of the current _level.
 */
using Engine;

namespace Nimbril;

/// <summary>Two by two cells.</summary>
public sealed class Fountain : TargetNxM
{
    public const int HitCount = 4;

    public override EntityType Type => EntityType.Fountain;

    public override int Score => Configs.FountainScore;

    public override TargetType TargetType => TargetType.CollectFountain;

    protected override GameObject? DamageEffect => EffectFactory.Instance!.Fountain;

    public void Construct(bool isInfo)
    {
        // Set before the base Construct, so it already holds while that runs.
        InfoOnly = isInfo;
        Construct(2, 2, HitCount);
    }

    protected override void UpdateSprite() => _spriteRenderer.Sprite = EntityFactory.Instance!.GetFountain(_level);
}

public static partial class Configs
{
    public const int FountainScore = 200;
}
