using Engine;

namespace Nimbril;

/// <summary>One of a chain of up to three. Lightning leaps from the aerial of the first over the dish of the second to the third.</summary>
public sealed class RadarTruck2 : LinkedTruck
{
    private static readonly DirectionOffsets _mastOffsets = DirectionOffsets.Mirrored(-0.24f, 0.36f, upY: 0.14f, downY: 0.54f);

    private SpriteRenderer _mast = null!;
    private Transform _tip = null!;
    private EffectTwinsCar? _effect;

    public override EntityType Type => EntityType.RadarTruck2;

    public override int Score => Configs.RadarTruck2Score;

    public override TripleSprite? Sprites => EntityFactory.Instance!.RadarTruck2s;

    protected override int GroupSize => 3;

    protected override (float Min, float Max) SignalPause => (3, 5);

    protected override void OnCreate()
    {
        base.OnCreate();
        (_mast, _tip, _sortingAdapter) = (GetRenderer("Mast"), GetPart("Tip").transform, new SortingAdapter(gameObject));
    }

    public override void OnDirectionChanged()
    {
        base.OnDirectionChanged();
        _mast.transform.LocalPosition = _mastOffsets[_direction];
    }

    protected override void OnLinked()
    {
        var other = (RadarTruck2)Next!;
        if (First)
            other._mast.Sprite = EntityFactory.Instance!.RadarTruck2Dish;
        _effect = AddLightning(gameObject, _tip, other._tip);
        _effect.SortingOrder = SortingOrders.InfoStart + (InfoOnly ? SortingOrders.MaxObjectAbove : -100);
    }

    protected override void OnUnlinked()
    {
        _effect?.gameObject.Destroy();
        _effect = null;
    }

    public override void PlayRadar(int repeat) => PlayEffect();

    public override void StopRadar() => StopEffect();

    public void PlayEffect()
    {
        if (_effect is null)
            return;
        _effect.SetActive(true);
        SoundTracker.PlaySound(SoundFactory.RadarDischarge, SoundStep);
    }

    public void StopEffect() => _effect?.SetActive(false);

    public override void InfoOnCollect() => InfoOnStartMove();

    public override void InfoReset() => InfoOnMoveFinished();
}

public static partial class Configs
{
    public const int RadarTruck2Score = 150;
}
