using Engine;

namespace Nimbril;

/// <summary>Something animated that can be marked with an outline.</summary>
public sealed class SpineAnimationObject : Component
{
    private const float OutlineTime = 0.1f;

    private bool _isOutline;

    /// <summary>The object with the figure; this one without it.</summary>
    public GameObject? AnimationObject { get; set; }

    public Figure? Figure => (AnimationObject.OrNull() ?? gameObject).GetComponentInChildren<Figure>(includeInactive: true);

    public void SetOutline(bool active)
    {
        if (active == _isOutline)
            return;
        _isOutline = active;
        Figure.SetOutline(active, OutlineTime, null);
    }
}
