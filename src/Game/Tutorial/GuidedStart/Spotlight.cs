using System;
using System.Numerics;
using Engine;
using Pellwright;

namespace Nimbril;

/// <summary>The overlay and the hand on one place of the home screen. Every other touch and key is swallowed.</summary>
internal sealed class Spotlight : Component, Pellwright.IKeyListener
{
    public const int Order = 11;

    private CommonButton? _keyButton;
    private Callback? _onLeave;
    private GameObject _hole = null!;
    private Func<Rect> _measure = null!;

    /// <param name="target">A control.</param>
    /// <param name="onLeave">Escape ends it with this, and Enter counts as the tap; without it keys do nothing.</param>
    /// <returns>The button over the place.</returns>
    public static IBlockButton Show(GameObject target, Callback onTap, Callback? onLeave = null)
        => Show(() => TutorialHelper.GetHole(target.Rect!), onTap, onLeave);

    /// <param name="target">Something on a map; the place is around its middle.</param>
    public static IBlockButton Show(GameObject target, Vector2 size, Callback onTap, Callback? onLeave = null)
        => Show(() => new Rect(new Vector2(target.transform.Position.X, target.transform.Position.Y) - size / 2, size), onTap, onLeave);

    private static IBlockButton Show(Func<Rect> measure, Callback onTap, Callback? onLeave)
    {
        var root = Context.MainCanvas!.gameObject.RectChild(nameof(Spotlight)).Stretched().With<Spotlight>();
        root.OverrideUISortingOrder(Order, addGraphicRaycaster: true);
        root.RectChild("Blocker").With<TouchArea>().With<WindowCover>();
        var hole = root.RectChild("Hole");
        var spotlight = root.GetComponent<Spotlight>()!;
        (spotlight._hole, spotlight._measure) = (hole, measure);
        spotlight.OnLateFrame();
        hole.With<TouchArea>().With<CommonButton>(button => button.AddListener(() => spotlight.End(onTap)));
        if (onLeave is not null)
            (spotlight._keyButton, spotlight._onLeave) = (hole.GetComponent<CommonButton>(), onLeave);
        TutorialHelper.Overlay.SortingOrder = Order;
        TutorialHelper.ShowOverlay(measure, callback: null);
        TutorialHelper.ShowHand(() => new Vector3(measure().Center, 0));
        return hole.GetComponent<IBlockButton>()!;
    }

    /// <summary>What it shows may move when the window changes.</summary>
    protected override void OnLateFrame()
    {
        var place = _measure();
        _hole.Sized(place.Width / CanvasScaler.PixelSize, place.Height / CanvasScaler.PixelSize)
            .transform.Position = new Vector3(place.Center, 0);
    }

    public void OnKeyPress(Key keyCode)
    {
        if (keyCode == Key.Enter)
            _keyButton?.OnClickButton();
        else if (keyCode == Key.Escape && _onLeave is not null && UserInput.Enabled)
            End(_onLeave);
    }

    private void End(Callback then)
    {
        gameObject.Destroy();
        TutorialHelper.HideHand();
        TutorialHelper.HidePopup(null);
        TutorialHelper.HideOverlay(null);
        then();
    }

    protected override void OnEnabled() => Pellwright.KeyManager.AddListener(this);

    protected override void OnDisabled() => Pellwright.KeyManager.RemoveListener(this);
}
