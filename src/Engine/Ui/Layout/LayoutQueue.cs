using System.Collections.Generic;

namespace Engine;

/// <summary>Knows who lays out rectangles in the running game, and lays out once a frame what changed.</summary>
internal sealed class LayoutQueue
{
    private static readonly PerGame<LayoutQueue> _current = new(() => new LayoutQueue());

    private readonly List<LayoutController> _controllers = [];
    private bool _isArranging;

    public static void Add(LayoutController controller)
    {
        _current.Value._controllers.Add(controller);
        if (controller.gameObject.Rect is { } rect)
            rect.LayoutControllers++;
        controller.IsDirty = true;
    }

    public static void Remove(LayoutController controller)
    {
        _current.Value._controllers.Remove(controller);
        if (controller.gameObject.Rect is { } rect)
            rect.LayoutControllers--;
        if (controller.transform.Parent is RectTransform parent)
            ChildrenChanged(parent);
    }

    /// <summary>A child came, went, moved to another place in the order, or has another size.</summary>
    public static void ChildrenChanged(RectTransform parent)
    {
        if (parent.LayoutControllers == 0 || _current.Value._isArranging)
            return;
        var components = parent.gameObject.ComponentList;
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is LayoutController controller)
                controller.IsDirty = true;
        }
    }

    /// <summary>What an object shows needs another size now: its own controllers and its parent's have to know.</summary>
    public static void ContentChanged(RectTransform? rect)
    {
        if (rect is null)
            return;
        ChildrenChanged(rect);
        if (rect.Parent is RectTransform parent)
            ChildrenChanged(parent);
    }

    /// <summary>Before drawing. What was laid out may change the size of others, so it looks again until all is quiet.</summary>
    public static void Run()
    {
        var queue = _current.Value;
        for (var round = 0; round < 4; round++)
        {
            var isQuiet = true;
            for (var i = 0; i < queue._controllers.Count; i++)
            {
                var controller = queue._controllers[i];
                if (controller.IsDestroyed || !controller.IsStale())
                    continue;
                isQuiet = false;
                queue.Arrange(Root(controller.gameObject.Rect));
                controller.Settle();
            }
            if (isQuiet)
                return;
        }
    }

    public static void Rebuild(RectTransform rect) => _current.Value.Arrange(rect);

    private static RectTransform? Root(RectTransform? rect)
    {
        while (rect?.Parent is RectTransform { LayoutControllers: > 0 } parent)
            rect = parent;
        return rect;
    }

    private void Arrange(RectTransform? root)
    {
        if (root is null || _isArranging)
            return;
        _isArranging = true;
        try
        {
            // Heights follow from widths (a text wraps), so all widths come first.
            Arrange(root, Axis.Horizontal);
            Arrange(root, Axis.Vertical);
        }
        finally
        {
            _isArranging = false;
        }
    }

    private static void Arrange(RectTransform rect, Axis axis)
    {
        if (rect.LayoutControllers > 0)
        {
            var components = rect.gameObject.ComponentList;
            // The own size first: a group spreads its children in it.
            for (var i = 0; i < components.Count; i++)
            {
                if (components[i] is ContentSizeFitter { IsActiveAndEnabled: true } fitter)
                    fitter.Arrange(rect, axis);
            }
            for (var i = 0; i < components.Count; i++)
            {
                if (components[i] is LayoutGroup { IsActiveAndEnabled: true } group)
                    group.Arrange(rect, axis);
            }
        }
        for (var i = 0; i < rect.ChildCount; i++)
        {
            if (rect.GetChild(i) is RectTransform { gameObject.ActiveSelf: true } child)
                Arrange(child, axis);
        }
        if (axis == Axis.Horizontal || rect.LayoutControllers == 0)
            return;
        foreach (var component in rect.gameObject.ComponentList)
            (component as LayoutController)?.Settle();
    }
}
