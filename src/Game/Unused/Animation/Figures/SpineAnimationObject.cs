namespace Nimbril;

/// <summary>A figure in the world, which can be marked with an outline.</summary>
public sealed class SpineAnimationObject : FigureHolder
{
    private const float OutlineTime = 0.1f;

    private CustomMaterialOverride? _customMaterialOverride;

    public void SetOutline(bool active)
    {
        if (SpineSkeleton is { } figure)
            (_customMaterialOverride ??= CustomMaterialOverride.CreateOutline(figure)).SetOutline(active, OutlineTime);
    }
}
