using System;
using Engine;

namespace Nimbril;

/// <summary>Tells as soon as a touch begins on its object.</summary>
public sealed class PointerDown : Component, IPointerDown
{
    private Action? _listeners;

    public void AddListener(Action callback) => _listeners += callback;

    void IPointerDown.OnPointerDown(PointerEvent pointer) => _listeners?.Invoke();
}
