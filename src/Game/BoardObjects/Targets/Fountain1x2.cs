/*
 * Describes a target of two cells in a row or a column, with a picture that depends on both _level
 * and the orientation.
 */
namespace Nimbril;

/// <summary>Two cells beside or above each other.</summary>
public sealed class Fountain1x2 : TargetNxM
{
    public const int HitCount = 2;

    private bool _isHorizontal;

    public override EntityType Type => EntityType.Fountain1x2;

    public override int Score => Configs.Fountain1x2Score;

    public override TargetType TargetType => TargetType.CollectFountain1x2;

    public void Construct(bool isHorizontal, bool isInfo)
    {
        (_isHorizontal, InfoOnly) = (isHorizontal, isInfo);
        // Rows come before columns: 1 and 2 when horizontal, 2 and 1 otherwise. The orientation is
        // stored first because UpdateSprite reads it.
        Construct(isHorizontal ? 1 : 2, isHorizontal ? 2 : 1, HitCount);
    }

    protected override void UpdateSprite() => _spriteRenderer.Sprite = EntityFactory.Instance!.GetFountain1x2(_level, _isHorizontal);
}

public static partial class Configs
{
    public const int Fountain1x2Score = 200;
}
