using System.Collections.Generic;
using System.Numerics;

namespace Engine;

/// <summary>
/// Draws the graphics below its object as one unit, in the order of the tree. One canvas inside another belongs to it,
/// unless it has a place in the drawing order of its own. Add a <see cref="GraphicRaycaster"/> to let it take touches.
/// </summary>
public sealed class Canvas : Renderer
{
    private readonly List<Item> _items = [];
    private bool _overridesSorting;
    private bool _isUnit;
    private int _seenTree = -1;

    public Canvas() => SortingLayerId = SortingLayer.Ui;

    private readonly record struct Item(Graphic Graphic, CanvasGroup? Group, RectMask? Mask);

    /// <summary>True gives a canvas inside another its own sorting layer and order.</summary>
    public bool OverridesSorting
    {
        get => _overridesSorting;
        set
        {
            _overridesSorting = value;
            UiTree.Changed();
        }
    }

    /// <summary>The canvas that draws what stands at this place; null outside of the interface.</summary>
    public static Canvas? Of(Transform? at)
    {
        Canvas? inner = null;
        for (; at is not null; at = at.Parent)
        {
            if (at.gameObject.GetComponent<Canvas>() is not { enabled: true } canvas)
                continue;
            inner = canvas;
            if (canvas._overridesSorting)
                return canvas;
        }
        return inner;
    }

    /// <summary>Drawn on its own, not as part of another canvas.</summary>
    internal bool IsUnit
    {
        get
        {
            Refresh();
            return _isUnit;
        }
    }

    protected internal override void OnEnabled()
    {
        base.OnEnabled();
        UiTree.Changed();
    }

    protected internal override void OnDisabled()
    {
        base.OnDisabled();
        UiTree.Changed();
    }

    protected internal override void Draw(DrawList list, in DrawState state)
    {
        if (!IsUnit)
            return;
        foreach (var item in _items)
        {
            var alpha = item.Group?.TotalAlpha ?? 1;
            if (alpha > 0)
                item.Graphic.Draw(list, state, alpha, item.Mask);
        }
    }

    /// <summary>The topmost graphic at a point of the world that takes touches.</summary>
    internal Graphic? Hit(Vector2 world)
    {
        if (!IsUnit || gameObject.GetComponent<GraphicRaycaster>() is not { enabled: true })
            return null;
        for (var i = _items.Count - 1; i >= 0; i--)
        {
            var (graphic, group, mask) = _items[i];
            if (graphic.IsHit(world) && (group?.LetsTouchesHit ?? true) && (mask?.Contains(world) ?? true))
                return graphic;
        }
        return null;
    }

    private void Refresh()
    {
        if (_seenTree == UiTree.Version)
            return;
        _seenTree = UiTree.Version;
        _items.Clear();
        _isUnit = ReferenceEquals(Of(transform), this);
        if (_isUnit)
            Collect(transform, CanvasGroup.Linked(transform.Parent), null);
    }

    private void Collect(Transform at, CanvasGroup? group, RectMask? mask)
    {
        var components = at.gameObject.ComponentList;
        for (var i = 0; i < components.Count; i++)
        {
            var component = components[i];
            if (!component.enabled || component.IsDestroyed)
                continue;
            if (component is Canvas { _overridesSorting: true } && component != this)
                return;
            if (component is CanvasGroup ownGroup)
            {
                ownGroup.Outer = ownGroup.IgnoresParent ? null : group;
                group = ownGroup;
            }
            else if (component is RectMask ownMask)
            {
                ownMask.Outer = mask;
                mask = ownMask;
            }
        }
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is Graphic { enabled: true, IsDestroyed: false } graphic)
                _items.Add(new Item(graphic, group, mask));
        }
        for (var i = 0; i < at.ChildCount; i++)
        {
            if (at.GetChild(i).gameObject is { ActiveSelf: true, IsDestroyed: false })
                Collect(at.GetChild(i), group, mask);
        }
    }
}
