using System.Numerics;
using Engine;

namespace Nimbril;

/// <summary>Waits for the goods that stand in one of the eight cells around it; a hit on them sends them on board.</summary>
public sealed class CommodityTruck : VehicleGroup
{
    public const float LoadTime = 0.5f;

    private static readonly DirectionOffsets _ledOffsets = DirectionOffsets.Mirrored(0.2f, 0.48f, upY: 0.55f, downY: 0.12f);

    private GameObject _box = null!;
    private GameObject _led = null!;
    private GameObject _sign = null!;
    private VehiclePart? _truckBox;
    private int _level = 1;

    public override EntityType Type => EntityType.CommodityTruck;

    public override int Score => Configs.CommodityTruckScore;

    public override TripleSprite? Sprites => EntityFactory.Instance!.CommodityTrucks;

    public override bool MoveEnabled => _level > 1;

    /// <summary>Its goods may come while a cover still hides it.</summary>
    public override bool TryMoveEnabled => !Hiding;

    public void Construct(Direction direction, bool isInfo)
    {
        (InfoOnly, _box, _led, _sign) = (isInfo, GetPart("Box"), GetPart("Led"), GetPart("Sign"));
        SetDirection(direction);
    }

    public override void OnDirectionChanged()
    {
        base.OnDirectionChanged();
        _box.transform.LocalPosition = LoadOffsets[_direction];
        _led.transform.LocalPosition = _ledOffsets[_direction];
        _sign.transform.LocalPosition = SignOffsets[_direction];
    }

    public override void OnPlay(bool isTutorial)
    {
        base.OnPlay(isTutorial);
        _board.Browse8Cells(Cell!, cell =>
        {
            if (cell.GetEntity(EntityType.CommodityTruckBox) is VehiclePart { Group: null } box)
                SetBox(box);
            return _truckBox is null;
        });
        StartSignSoon();
    }

    public void SetBox(VehiclePart box) => (box.Group, _truckBox) = (this, box);

    public override Vector3 GetPartPosition(VehiclePart part) => _box.transform.Position;

    public override void OnPartCollected(VehiclePart part)
    {
        _level++;
        SoundManager.PlaySound(SoundFactory.TargetDamaged);
        PlayEffect(EffectFactory.Instance?.PickupTruckBox, _box.transform.Position);
        ShowLevel();
        StartIdle();
    }

    private void ShowLevel()
    {
        _box.SetActive(MoveEnabled);
        _led.SetActive(MoveEnabled);
        _sign.SetActive(!MoveEnabled);
    }

    public override void InfoOnStart() => PlaySign(AnimationConfig.PickupTruckIcon);

    public override void InfoReset()
    {
        _level = 1;
        ShowLevel();
        _truckBox?.InfoReset();
    }
}

public static partial class Configs
{
    public const int CommodityTruckScore = 200;
}
