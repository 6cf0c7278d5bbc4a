using System;

namespace Engine;

/// <summary>Calls back when it is tapped.</summary>
public sealed class Button : Selectable, IPointerClick
{
    public event Action? Clicked;

    /// <summary>What a tap does; false when it doesn't react now.</summary>
    public bool Click()
    {
        if (!IsInteractable)
            return false;
        Clicked?.Invoke();
        return true;
    }

    void IPointerClick.OnPointerClick(PointerEvent pointer) => Click();
}
