using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>
/// A cone on a tray. Any match beside it knocks it down; its cell stays taken, and open to damage, until the tray goes.
/// </summary>
public sealed class TrafficConeItem : Entity
{
    private const float LightAlpha = 0.3f;
    private const float LightSpeed = 0.15f;

    private SpriteRenderer _lightOverlayRenderer = null!;
    private TrafficConeTray _tray = null!;
    private bool _isDestroyed;

    public TrafficConeItem() => SetLayoutEnabled(false);

    public override EntityType Type => EntityType.TrafficConeTray;

    public override bool IsAnchored => true;

    protected override void OnCreate() => _lightOverlayRenderer = gameObject.GetChild("Light")!.GetComponent<SpriteRenderer>()!;

    public void Construct(TrafficConeTray tray) => _tray = tray;

    public override void OnPlay(bool isTutorial)
        => _lightOverlayRenderer.PlayAction(Fade.Create(_lightOverlayRenderer,
            PingPongFloatController.CreateLoop(0, LightAlpha, LightSpeed)));

    /// <summary>The whole tray rises.</summary>
    public override SortingAdapter CreateSortingAdapterForTutorialHighlight() => CreateSortingAdapterWithSortingGroup(_tray.gameObject);

    public override float OnDamaged(DamageType damageType, DamageInfo? damageInfo)
    {
        if (_isDestroyed || !damageType.IsMatchingAdjacentOrSpecialCar())
            return -1;
        _isDestroyed = true;
        var trayTime = _tray.OnConeFallen();
        SoundManager.PlaySound(SoundFactory.ObstacleDestroyed);
        PlayEffect(EffectFactory.Instance!.TrafficConeDamaged, CellPosition);
        this.PlayAction(Sequence.Create(CreateDestroyedAction(), CallFunc.Create(() => gameObject.SetActive(false))));
        return trayTime + DestroyedTime;
    }
}
