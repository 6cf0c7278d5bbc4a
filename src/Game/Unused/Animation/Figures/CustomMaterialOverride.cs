using System;
using System.Collections.Generic;
using Engine;

namespace Nimbril;

/// <summary>Gives the parts of a figure other materials for a while, or an outline.</summary>
public sealed class CustomMaterialOverride
{
    private readonly List<(Renderer Part, Material? Own, Material Replacement)> _pairs = [];
    private readonly Figure _skeletonAnimation;
    private bool _isOutline;

    /// <param name="getOverride">Gets each part's material; answers its replacement, or null to leave the part alone.</param>
    public CustomMaterialOverride(Figure skeleton, Func<Material?, Material?> getOverride)
    {
        _skeletonAnimation = skeleton;
        foreach (var part in skeleton.GetComponentsInChildren<Renderer>(includeInactive: true))
        {
            if (getOverride(part.SharedMaterial) is { } replacement)
                _pairs.Add((part, part.SharedMaterial, replacement));
        }
    }

    public static CustomMaterialOverride CreateOutline(Figure skeleton) => new(skeleton, static own =>
    {
        var outlined = own?.Copy() ?? new Material();
        outlined.Shader = Shaders.SpriteOutline;
        outlined.SetNumber(MaterialProperties.OutlineWidth, ExtensionMethods.SpineOutlineWidth);
        return outlined;
    });

    public void SetOverride(bool isOverride)
    {
        foreach (var (part, own, replacement) in _pairs)
            part.OrNull()?.SharedMaterial = isOverride ? replacement : own;
    }

    /// <summary>The outline grows or shrinks; asking for what there is already does nothing.</summary>
    public void SetOutline(bool outline, float duration)
    {
        if (outline == _isOutline || !_skeletonAnimation.Exists())
            return;
        _isOutline = outline;
        _skeletonAnimation.SetOutline(outline, duration, null);
    }
}
