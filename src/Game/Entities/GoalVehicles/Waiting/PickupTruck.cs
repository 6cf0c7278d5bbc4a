using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>Waits for a box of one colour: a match of that colour beside it loads it.</summary>
public sealed class PickupTruck : WaitingVehicle
{
    public const float LoadTime = 1;

    private EntityColor _color = EntityColor.None;
    private SpriteRenderer _box = null!;

    public override EntityType Type => EntityType.PickupTruck;

    public override EntityColor Color => _color;

    public override int Score => Configs.PickupTruckScore;

    public override DoubleColor ScoreColor => EffectFactory.Instance!.GetScoreColor(EntityColor.None);

    public override TripleSprite? Sprites => EntityFactory.Instance!.PickupTrucks;

    protected override float HitTime => LoadTime;

    protected override PropertyCurve[] SignAnimation => AnimationConfig.PickupTruckIcon;

    public void Construct(EntityColor color, Direction direction, bool isInfo)
    {
        (_color, InfoOnly, _box) = (color, isInfo, GetRenderer("Box"));
        _box.Sprite = GetRenderer("Wish").Sprite = EntityFactory.Instance!.GetPickupTruckBox(color);
        SetDirection(direction);
    }

    public override void OnDirectionChanged()
    {
        base.OnDirectionChanged();
        _box.transform.LocalPosition = LoadOffsets[_direction];
    }

    protected override void OnHit()
    {
        if (!InfoOnly)
            _board.RemoveColor(_color);
    }

    protected override void ShowLevel()
    {
        base.ShowLevel();
        _box.SetShow(MoveEnabled);
        if (MoveEnabled)
            PlayEffect(EffectFactory.Instance?.PickupTruckBox, _box.transform.Position);
    }
}

public static partial class Configs
{
    public const int PickupTruckScore = 200;
}
