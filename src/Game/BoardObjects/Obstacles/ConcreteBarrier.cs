/*
 * A colourless obstacle of three levels: ObstacleNxM takes one level for each hit that counts, so
 * it goes from 3 to 2 to 1 and falls at the third.
 */
namespace Nimbril;

/// <summary>Three cells in a line.</summary>
public sealed class ConcreteBarrier : LineObstacle
{
    public override EntityType Type => EntityType.ConcreteBarrier;

    public override int Score => Configs.ConcreteBarrierScore;

    public void Construct(bool isHorizontal) => InitLine(length: 3, isHorizontal, level: 3);

    /// <summary>
    /// InitLine sets _isHorizontal before it gets here, so the first sprite already lies the right
    /// way.
    /// </summary>
    public override void UpdateSprite() => _renderer.Sprite = EntityFactory.Instance!.GetConcreteBarrier(_level, _isHorizontal);

    protected override void PlayDamagedEffect() => PlayEffect(EffectFactory.Instance!.GetConcreteBarrierDamaged(_isHorizontal));
}

public static partial class Configs
{
    public const int ConcreteBarrierScore = 300;
}
