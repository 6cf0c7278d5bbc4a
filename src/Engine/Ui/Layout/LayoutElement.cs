namespace Engine;

/// <summary>Says what size an object wants in a layout; a negative number leaves it to what the object shows.</summary>
public sealed class LayoutElement : Component
{
    private bool _ignoresLayout;
    private float _minWidth = -1, _minHeight = -1, _preferredWidth = -1, _preferredHeight = -1, _flexibleWidth, _flexibleHeight;

    /// <summary>The layout of the parent passes it over.</summary>
    public bool IgnoresLayout
    {
        get => _ignoresLayout;
        set
        {
            _ignoresLayout = value;
            LayoutQueue.ContentChanged(gameObject.Rect);
        }
    }

    public float MinWidth
    {
        get => _minWidth;
        set => Set(ref _minWidth, value);
    }

    public float MinHeight
    {
        get => _minHeight;
        set => Set(ref _minHeight, value);
    }

    public float PreferredWidth
    {
        get => _preferredWidth;
        set => Set(ref _preferredWidth, value);
    }

    public float PreferredHeight
    {
        get => _preferredHeight;
        set => Set(ref _preferredHeight, value);
    }

    /// <summary>Its share of what space is left; 0 takes none.</summary>
    public float FlexibleWidth
    {
        get => _flexibleWidth;
        set => Set(ref _flexibleWidth, value);
    }

    public float FlexibleHeight
    {
        get => _flexibleHeight;
        set => Set(ref _flexibleHeight, value);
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
