using System;
using Engine;

namespace Nimbril;

/// <summary>Tells as soon as a touch begins on its object.</summary>
public sealed class PointerDown : Component, IPointerDown
{
    private Action? listeners;

    public void AddListener(Action callback) => listeners += callback;

    void IPointerDown.OnPointerDown(PointerEvent pointer) => listeners?.Invoke();
}
