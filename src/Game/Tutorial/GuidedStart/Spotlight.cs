using System.Numerics;
using Engine;
using Pellwright;

namespace Nimbril;

/// <summary>The overlay and the hand on one place of the home screen. Every other touch and key is swallowed.</summary>
internal sealed class Spotlight : Component, Pellwright.IKeyListener
{
    public const int Order = 11;

    private CommonButton? _keyButton;

    /// <param name="takesKeys">Escape and Enter count as the tap.</param>
    /// <returns>The button over the place.</returns>
    public static IBlockButton Show(Vector3 place, Vector2 size, Callback onTap, bool takesKeys = false)
    {
        var root = Context.MainCanvas!.gameObject.RectChild(nameof(Spotlight)).Stretched().With<Spotlight>();
        root.OverrideUISortingOrder(Order, addGraphicRaycaster: true);
        root.RectChild("Blocker").With<TouchArea>().With<WindowCover>();
        var hole = root.RectChild("Hole").Sized(size.X * Sprite.DefaultPixelsPerUnit, size.Y * Sprite.DefaultPixelsPerUnit);
        hole.transform.Position = place;
        hole.With<TouchArea>().With<CommonButton>(button => button.AddListener(() =>
        {
            root.Destroy();
            TutorialHelper.HideHand();
            TutorialHelper.HidePopup(null);
            TutorialHelper.HideOverlay(null);
            onTap();
        }));
        if (takesKeys)
            root.GetComponent<Spotlight>()!._keyButton = hole.GetComponent<CommonButton>();
        TutorialHelper.Overlay.SortingOrder = Order;
        TutorialHelper.ShowOverlay(place, size.X, size.Y, callback: null);
        TutorialHelper.ShowHand(place);
        return hole.GetComponent<IBlockButton>()!;
    }

    public void OnKeyPress(Key keyCode)
    {
        if (keyCode is Key.Escape or Key.Enter)
            _keyButton?.OnClickButton();
    }

    protected override void OnEnabled() => Pellwright.KeyManager.AddListener(this);

    protected override void OnDisabled() => Pellwright.KeyManager.RemoveListener(this);
}
