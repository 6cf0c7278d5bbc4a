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

    /// <param name="onLeave">Escape ends it with this, and Enter counts as the tap; without it keys do nothing.</param>
    /// <returns>The button over the place.</returns>
    public static IBlockButton Show(Vector3 place, Vector2 size, Callback onTap, Callback? onLeave = null)
    {
        var root = Context.MainCanvas!.gameObject.RectChild(nameof(Spotlight)).Stretched().With<Spotlight>();
        root.OverrideUISortingOrder(Order, addGraphicRaycaster: true);
        root.RectChild("Blocker").With<TouchArea>().With<WindowCover>();
        var hole = root.RectChild("Hole").Sized(size.X * Sprite.DefaultPixelsPerUnit, size.Y * Sprite.DefaultPixelsPerUnit);
        hole.transform.Position = place;
        var spotlight = root.GetComponent<Spotlight>()!;
        hole.With<TouchArea>().With<CommonButton>(button => button.AddListener(() => spotlight.End(onTap)));
        if (onLeave is not null)
            (spotlight._keyButton, spotlight._onLeave) = (hole.GetComponent<CommonButton>(), onLeave);
        TutorialHelper.Overlay.SortingOrder = Order;
        TutorialHelper.ShowOverlay(place, size.X, size.Y, callback: null);
        TutorialHelper.ShowHand(place);
        return hole.GetComponent<IBlockButton>()!;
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
