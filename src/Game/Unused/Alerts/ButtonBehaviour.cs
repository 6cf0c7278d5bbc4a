using System;
using Engine;

namespace Nimbril.Alerts;

/// <summary>A plain button without sound or pause; its kinds differ in how they look while they are pressed.</summary>
public abstract class ButtonBehaviour : Selectable, IPointerClick
{
    private Action? _onClick;

    /// <summary>What is seen of it; its own object unless told otherwise.</summary>
    public Transform Button
    {
        get => field ?? transform;
        set;
    }

    /// <summary>The pointer is pressed, and on the button.</summary>
    protected abstract bool Entered { set; }

    public void AddListener(Callback callback) => _onClick += callback.Invoke;

    public void AddListener2(Action action) => _onClick += action;

    public void SetSprite(Sprite? sprite) => Button.GetComponentInChildren<Image>(includeInactive: true)?.Sprite = sprite;

    public override void OnPointerDown(PointerEvent pointer) => Follow(base.OnPointerDown, pointer);

    public override void OnPointerUp(PointerEvent pointer) => Follow(base.OnPointerUp, pointer);

    public override void OnPointerEnter(PointerEvent pointer) => Follow(base.OnPointerEnter, pointer);

    public override void OnPointerExit(PointerEvent pointer) => Follow(base.OnPointerExit, pointer);

    public void OnPointerClick(PointerEvent pointer)
    {
        if (IsInteractable)
            _onClick?.Invoke();
    }

    private void Follow(Action<PointerEvent> change, PointerEvent pointer)
    {
        change(pointer);
        Entered = IsPressed;
    }
}
