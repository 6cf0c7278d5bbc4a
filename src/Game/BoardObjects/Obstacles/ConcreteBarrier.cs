namespace Nimbril;

/// <summary>Three cells in a line.</summary>
public sealed class ConcreteBarrier : ObstacleNxM
{
    private bool _isHorizontal;

    public override EntityType Type => EntityType.ConcreteBarrier;

    public override int Score => Configs.ConcreteBarrierScore;

    public void Construct(bool isHorizontal)
    {
        _isHorizontal = isHorizontal;
        Init(isHorizontal ? 1 : 3, isHorizontal ? 3 : 1, level: 3, EntityColor.None);
    }

    public override string Serialize() => LevelData.Serialize(Type, _isHorizontal);

    public override void UpdateSprite() => _renderer.Sprite = EntityFactory.Instance!.GetConcreteBarrier(_level, _isHorizontal);

    protected override void PlayDamagedEffect() => PlayEffect(EffectFactory.Instance!.GetConcreteBarrierDamaged(_isHorizontal));
}
