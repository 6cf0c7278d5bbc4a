/*
 * A colourless obstacle over two cells with two levels: the first hit that counts redraws it, the
 * second destroys it through ObstacleNxM.
 */
namespace Nimbril;

/// <summary>Two cells beside or above each other.</summary>
public sealed class Obstacle1x2 : LineObstacle
{
    public override EntityType Type => EntityType.Obstacle1x2;

    public override int Score => Configs.Obstacle1x2Score;

    public void Construct(bool isHorizontal) => InitLine(length: 2, isHorizontal, level: 2);

    /// <summary>
    /// Runs from Init and after a hit that it survives, so _level is 2 or 1 here.
    /// </summary>
    public override void UpdateSprite() => _renderer.Sprite = EntityFactory.Instance!.GetObstacle1x2(_level, _isHorizontal);

    protected override void PlayDamagedEffect() => PlayEffect(EffectFactory.Instance!.GetObstacle1x2Damaged(_isHorizontal));
}

public static partial class Configs
{
    public const int Obstacle1x2Score = 200;
}
