using System.Numerics;

/// <summary>A panel of text that can get a larger box in return for its smaller letters.</summary>
public sealed class ScaleTextContent : ScaleContentPanel
{
    public bool KeepSizeDelta { get; set; }

    public override void SetScale()
    {
        var before = transform.LocalScale;
        base.SetScale();
        if (!KeepSizeDelta || gameObject.Rect is not { } rect)
            return;
        var after = transform.LocalScale;
        var growth = (2 * before - after) * 2 - Vector3.One;
        rect.SizeDelta *= Axes switch
        {
            ScaleType.Both => new Vector2(growth.X, growth.Y),
            ScaleType.Verticle => new Vector2(1, growth.Y),
            ScaleType.Horizontal => new Vector2(1 + before.X - after.X, 1),
            _ => Vector2.One,
        };
    }
}
