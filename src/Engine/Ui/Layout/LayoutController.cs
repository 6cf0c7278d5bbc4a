using System.Numerics;

namespace Engine;

internal enum Axis
{
    Horizontal,
    Vertical,
}

/// <summary>Sets the size or the children of its rectangle; runs before drawing, and only after a change.</summary>
public abstract class LayoutController : Component
{
    private Vector2 _settledSize;
    private int _seenVersion = -1;

    internal bool IsDirty { get; set; } = true;

    /// <summary>Its own settings changed.</summary>
    protected void SetDirty() => IsDirty = true;

    protected internal override void OnEnabled() => LayoutQueue.Add(this);

    protected internal override void OnDisabled() => LayoutQueue.Remove(this);

    internal abstract void Arrange(RectTransform rect, Axis axis);

    internal bool IsStale()
    {
        if (IsDirty)
            return true;
        if (transform.Version == _seenVersion || gameObject.Rect is not { } rect)
            return false;
        _ = rect.LocalToWorld;
        _seenVersion = rect.Version;
        return rect.Size != _settledSize;
    }

    internal void Settle()
    {
        IsDirty = false;
        _settledSize = gameObject.Rect?.Size ?? default;
    }
}
