namespace Engine;

/// <summary>Says what size an object wants in a layout; a negative number leaves it to what the object shows.</summary>
public sealed class LayoutElement : Component
{
    private bool ignoresLayout;
    private float minWidth = -1, minHeight = -1, preferredWidth = -1, preferredHeight = -1, flexibleWidth, flexibleHeight;

    /// <summary>The layout of the parent passes it over.</summary>
    public bool IgnoresLayout
    {
        get => ignoresLayout;
        set
        {
            ignoresLayout = value;
            LayoutQueue.ContentChanged(gameObject.Rect);
        }
    }

    public float MinWidth
    {
        get => minWidth;
        set => Set(ref minWidth, value);
    }

    public float MinHeight
    {
        get => minHeight;
        set => Set(ref minHeight, value);
    }

    public float PreferredWidth
    {
        get => preferredWidth;
        set => Set(ref preferredWidth, value);
    }

    public float PreferredHeight
    {
        get => preferredHeight;
        set => Set(ref preferredHeight, value);
    }

    /// <summary>Its share of what space is left; 0 takes none.</summary>
    public float FlexibleWidth
    {
        get => flexibleWidth;
        set => Set(ref flexibleWidth, value);
    }

    public float FlexibleHeight
    {
        get => flexibleHeight;
        set => Set(ref flexibleHeight, value);
    }

    protected internal override void OnEnabled() => LayoutQueue.ContentChanged(gameObject.Rect);

    protected internal override void OnDisabled() => LayoutQueue.ContentChanged(gameObject.Rect);

    private void Set(ref float field, float value)
    {
        if (field == value)
            return;
        field = value;
        LayoutQueue.ContentChanged(gameObject.Rect);
    }
}
