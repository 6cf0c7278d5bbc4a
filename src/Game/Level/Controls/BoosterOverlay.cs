using System;
using Engine;

namespace Nimbril;

/// <summary>Dims the scenery while a booster waits to go in. The back key puts the booster back, and so does any popup.</summary>
public sealed class BoosterOverlay : Component
{
    /// <summary>Over the backdrop, under the board.</summary>
    private const int Order = -90;

    private const float ShownAlpha = 0.6f;
    private const float FadeTime = 0.15f;

    private Image _shade = null!;

    public bool Showing { get; private set; }

    private static bool InputEnabled => MainGame.Instance.Interactable && UserInput.Enabled;

    public static BoosterOverlay Create(Transform canvas)
    {
        var root = canvas.gameObject.RectChild(nameof(BoosterOverlay)).Stretched().With<GraphicRaycaster>().With<Canvas>(static own
            => (own.OverridesSorting, own.SortingLayerId, own.SortingOrder) = (true, SortingLayers.DefaultID, Order));
        var overlay = root.AddComponent<BoosterOverlay>();
        overlay._shade = root.RectChild("Shade").Image("ui/popup-shade").With<WindowCover>().GetComponent<Image>()!;
        overlay._shade.Color = Color.White.WithAlpha(0);
        return overlay;
    }

    public void Show()
    {
        Showing = _shade.RaycastTarget = true;
        gameObject.SetActive(true);
    }

    public void Hide() => Showing = _shade.RaycastTarget = false;

    protected override void OnEnabled() => PanelHelper.OnAnyPopupOpen += OnPopupOpen;

    protected override void OnDisabled() => PanelHelper.OnAnyPopupOpen -= OnPopupOpen;

    /// <summary>The board takes touches through the interface now, and would take those that are meant for the popup.</summary>
    private void OnPopupOpen(Type popupType)
    {
        if (Showing)
            MainGame.Instance.CancelBooster();
    }

    /// <summary>Late, so that the level's own key listener has seen the same press while the booster was still chosen.</summary>
    protected override void OnLateFrame()
    {
        if (Showing && InputEnabled && KeyManager.BackPressed)
            MainGame.Instance.CancelBooster();
        var step = ShownAlpha * Clock.DeltaTime / FadeTime;
        var alpha = Math.Clamp(_shade.Color.A + (Showing ? step : -step), 0, ShownAlpha);
        _shade.Color = Color.White.WithAlpha(alpha);
        if (!Showing && alpha == 0)
            gameObject.SetActive(false);
    }
}
