using System.Numerics;
using Engine;

namespace Nimbril;

/// <summary>A special car crosses the dimmed screen, large. Touches and the back key do nothing meanwhile.</summary>
[Template(Path)]
public sealed class CutsceneOverlay : Component, IBuildsItself, IExhibit, IKeyListener
{
    public const string Path = "Level/CutsceneOverlay";

    /// <summary>The speeds are made for a view this wide; a wider one takes no longer.</summary>
    private const float DesignWidth = 7.2f;

    /// <summary>How far beyond the edges of the view the car begins and ends.</summary>
    private const float Margin = 1.6f;

    private GameObject? _car;
    private Curve _speed = null!;
    private Callback? _callback;
    private float _time;

    public bool Showing => _car is not null;

    public void Build()
        => gameObject.Stretched().RectChild("Shade").Image("ui/popup-shade").With<WindowCover>().With<Pellwright.KeyListener>().Hidden();

    public void Exhibit() => Exhibit(SpecialCarType.Joker);

    private void Exhibit(SpecialCarType type)
        => Show(type, () => this.OrNull()?.Exhibit(type == SpecialCarType.PoliceCar ? SpecialCarType.Joker : type + 1));

    /// <summary>Calls back when the car has left; at once for a kind that has none. One that still drives ends first.</summary>
    public void Show(SpecialCarType type, Callback? callback)
    {
        Hide();
        if (EffectFactory.Instance!.GetCutscene(type) is not { } template || EffectConfig.Instance!.GetCutsceneSpeed(type) is not { } speed)
        {
            callback?.Invoke();
            return;
        }
        (_speed, _callback, _time) = (speed, callback, 0);
        _car = template.Copy().At(Context.MainCamera!.GetLeft() - Margin, 0).With<SortingGroup>(static group
            => (group.SortingLayerId, group.SortingOrder) = (SortingLayers.UIID, SortingOrders.UIAboveCanvasOverlay));
        ShowShade(true);
        SoundManager.PlaySound(SoundFactory.GetSpawnSpecialCar(type));
        KeyManager.AddListener(this);
    }

    public void Hide()
    {
        if (!Showing)
            return;
        KeyManager.RemoveListener(this);
        _car.OrNull()?.Destroy();
        ShowShade(false);
        var callback = _callback;
        (_car, _callback) = (null, null);
        callback?.Invoke();
    }

    public void OnUpdateKey() { }

    private void ShowShade(bool isShown) => gameObject.GetChild("Shade", includeInactive: true)?.SetActive(isShown);

    protected override void OnFrame()
    {
        if (_car is null)
            return;
        var camera = Context.MainCamera!;
        _time += Clock.DeltaTime;
        _car.transform.Position += new Vector3(_speed.Evaluate(_time) * Clock.DeltaTime * camera.GetSize().X / DesignWidth, 0, 0);
        if (_car.transform.Position.X > camera.GetRight() + Margin)
            Hide();
    }

    protected override void OnRemoved() => Hide();
}
