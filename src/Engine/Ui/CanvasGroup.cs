using System;

namespace Engine;

/// <summary>Fades and gates all of the interface below its object.</summary>
public sealed class CanvasGroup : Component
{
    private bool _ignoresParent;

    /// <summary>From 0 to 1, multiplied into everything below.</summary>
    public float Alpha { get; set; } = 1;

    /// <summary>False makes every control below refuse to react.</summary>
    public bool Interactable { get; set; } = true;

    /// <summary>False lets touches through to what lies behind.</summary>
    public bool BlocksRaycasts { get; set; } = true;

    /// <summary>True frees it from what the groups above it say.</summary>
    public bool IgnoresParent
    {
        get => _ignoresParent;
        set
        {
            _ignoresParent = value;
            UiTree.Changed();
        }
    }

    /// <summary>The next group above that counts; set while a canvas collects its parts.</summary>
    internal CanvasGroup? Outer { get; set; }

    internal float TotalAlpha => Math.Clamp(Alpha, 0, 1) * (Outer?.TotalAlpha ?? 1);

    internal bool LetsTouchesHit => BlocksRaycasts && (Outer?.LetsTouchesHit ?? true);

    /// <summary>Whether the groups at and above an object let its controls react.</summary>
    public static bool AllowsInteraction(Transform from)
    {
        for (var group = Linked(from); group is not null; group = group.Outer)
        {
            if (!group.Interactable)
                return false;
        }
        return true;
    }

    /// <summary>The group that counts for what stands at this place, with its chain of outer groups up to date.</summary>
    internal static CanvasGroup? Linked(Transform? from)
    {
        var nearest = Nearest(from);
        for (var group = nearest; group is not null; group = group.Outer)
            group.Outer = group.IgnoresParent ? null : Nearest(group.transform.Parent);
        return nearest;
    }

    private static CanvasGroup? Nearest(Transform? from)
    {
        for (var at = from; at is not null; at = at.Parent)
        {
            if (at.gameObject.GetComponent<CanvasGroup>() is { enabled: true } group)
                return group;
        }
        return null;
    }

    protected internal override void OnEnabled() => UiTree.Changed();

    protected internal override void OnDisabled() => UiTree.Changed();
}
