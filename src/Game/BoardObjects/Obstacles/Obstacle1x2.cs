namespace Nimbril;

/// <summary>Two cells beside or above each other.</summary>
public sealed class Obstacle1x2 : ObstacleNxM
{
    private bool _isHorizontal;

    public override EntityType Type => EntityType.Obstacle1x2;

    public override int Score => Configs.Obstacle1x2Score;

    public void Construct(bool isHorizontal)
    {
        _isHorizontal = isHorizontal;
        Init(isHorizontal ? 1 : 2, isHorizontal ? 2 : 1, level: 2, EntityColor.None);
    }

    public override string Serialize() => LevelData.Serialize(Type, _isHorizontal);

    public override void UpdateSprite() => _renderer.Sprite = EntityFactory.Instance!.GetObstacle1x2(_level, _isHorizontal);

    protected override void PlayDamagedEffect() => PlayEffect(EffectFactory.Instance!.GetObstacle1x2Damaged(_isHorizontal));
}
