using System.Numerics;

namespace Engine;

/// <summary>
/// The base of what can be pressed. While it is pressed, the picture on its object (or <see cref="Target"/>) gives way to
/// the drawing of the same name with "-pressed" behind it, if there is one, and what stands on it sinks with it.
/// </summary>
public abstract class Selectable : Component, IPointerDown, IPointerUp, IPointerEnter, IPointerExit
{
    /// <summary>How far the plate of a drawn button sinks, as a part of its height.</summary>
    private const float PlateDepth = 0.08f;

    private Image? _target;
    private bool _isDown, _isInside;

    /// <summary>Its own switch; see <see cref="IsInteractable"/>.</summary>
    public virtual bool Interactable { get; set; } = true;

    /// <summary>It works, its own switch is on, and so are those of all canvas groups above it.</summary>
    public bool IsInteractable => Interactable && IsActiveAndEnabled && CanvasGroup.AllowsInteraction(transform);

    /// <summary>The picture that looks pressed.</summary>
    public Image? Target
    {
        get => _target.OrNull() ?? GetComponent<Image>();
        set => _target = value;
    }

    public bool IsPressed { get; private set; }

    public virtual void OnPointerDown(PointerEvent pointer) => Show(isDown: true, _isInside);

    public virtual void OnPointerUp(PointerEvent pointer) => Show(isDown: false, _isInside);

    public virtual void OnPointerEnter(PointerEvent pointer) => Show(_isDown, isInside: true);

    public virtual void OnPointerExit(PointerEvent pointer) => Show(_isDown, isInside: false);

    protected internal override void OnDisabled() => Show(isDown: false, isInside: false);

    private void Show(bool isDown, bool isInside)
    {
        (_isDown, _isInside) = (isDown, isInside);
        var pressed = isDown && isInside && IsInteractable;
        if (pressed == IsPressed)
            return;
        IsPressed = pressed;
        if (Target is { Sprite: { } sprite } image && Resources.Find<Sprite>(sprite.Name + "-pressed") is { } pressedSprite)
        {
            image.OverrideSprite = pressed ? pressedSprite : null;
            Sink(image.Rect.Height * (pressed ? PlateDepth : -PlateDepth));
        }
    }

    private void Sink(float depth)
    {
        for (var i = 0; i < transform.ChildCount; i++)
        {
            if (transform.GetChild(i) is RectTransform child)
                child.AnchoredPosition -= new Vector2(0, depth);
        }
    }
}
