/*
 * Multiplies the local scale of the panel by the factor on the chosen axes, through a virtual
 * method that a subclass can extend. It starts from the current scale, so a second call scales
 * once more.
 */
using System.Numerics;
using Engine;

/// <summary>Shrinks a panel by <see cref="DetectResolution.UIScaleFactor"/> when it is created.</summary>
public class ScaleContentPanel : Component
{
    private static readonly Vector2 _middle = new(0.5f);

    public ScaleType Axes { get; set; } = ScaleType.Both;

    protected override void OnCreated()
    {
        if (Axes != ScaleType.Non)
            SetScale();
    }

    public virtual void SetScale()
    {
        var (factor, scale) = (DetectResolution.UIScaleFactor, transform.LocalScale);
        transform.LocalScale = new Vector3(
            scale.X * (Axes is ScaleType.Both or ScaleType.Horizontal ? factor : 1),
            scale.Y * (Axes is ScaleType.Both or ScaleType.Verticle ? factor : 1), 0);
        // Only a panel anchored to the middle of its parent has its offset adapted, and only
        // vertically, whatever Axes says: with a factor of 0.8, (50, 100) becomes (50, 80).
        if (gameObject.Rect is { } rect && rect.AnchorMin == _middle && rect.AnchorMax == _middle)
            rect.AnchoredPosition *= new Vector2(1, factor);
    }

    public enum ScaleType
    {
        Non = -1,
        Horizontal,
        Verticle,
        Both,
    }
}
