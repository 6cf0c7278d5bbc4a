using System.Numerics;
using Engine;

namespace Pellwright;

/// <summary>On a tablet, gives a stretched part a fixed size in the middle of its parent.</summary>
public sealed class RectTransformSizeCatcher : Component
{
    public bool KeepSize { get; set; }

    public bool Stretched { get; set; }

    public Vector2 ContentSize { get; set; }

    protected override void OnCreated()
    {
        if (KeepSize && Stretched && DetectResolution.IsTablet && gameObject.Rect is { } rect)
            rect.Place(new Vector2(0.5f), ContentSize, rect.AnchoredPosition);
    }
}
