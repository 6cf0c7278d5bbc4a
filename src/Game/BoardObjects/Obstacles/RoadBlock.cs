namespace Nimbril;

/// <summary>Two by two cells.</summary>
public sealed class RoadBlock : ObstacleNxM
{
    public override EntityType Type => EntityType.RoadBlock;

    public override int Score => Configs.RoadBlockScore;

    public void Construct() => Init(2, 2, level: 4, EntityColor.None);

    /// <summary>The template shows it whole.</summary>
    public override void UpdateSprite()
    {
        if (_level < 4)
            _renderer.Sprite = EntityFactory.Instance!.GetRoadBlock(_level);
    }

    protected override void PlayDamagedEffect() => PlayEffect(EffectFactory.Instance!.RoadBlockDamaged);
}

public static partial class Configs
{
    public const int RoadBlockScore = 300;
}
