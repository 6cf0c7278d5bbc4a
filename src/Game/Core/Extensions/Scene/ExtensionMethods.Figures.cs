using System;
using System.Collections.Generic;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

// Characters and other things that clips move.
public static partial class ExtensionMethods
{
    internal const float SpineOutlineWidth = 3;
    private const string ActionOutline = "Outline";

    /// <summary>Of the first animator in or below the object; else one that does nothing.</summary>
    public static IAnimationController CreateAnimationController(this GameObject? go)
        => go.OrNull()?.GetComponentInChildren<Animator>() is { } animator
            ? new AnimatorAnimationController(animator) : DefaultAnimationController.Instance;

    public static void SetAnimation(this Figure figure, string animationName, bool loop) => figure.Play(animationName, loop ? -1 : 1);

    public static float GetAnimationLength(this Figure figure, string animationName)
    {
        if (!figure.Has(animationName))
            Log.Warning($"Animation \"{animationName}\" not found!");
        return figure.GetLength(animationName);
    }

    public static void SetFlipX(this Figure figure, bool flip) => figure.FlipX = flip;

    public static void SetOutline(this Figure? figure, bool isOn) => SetShader(figure, Shaders.SpriteOutline, isOn);

    /// <summary>The outline grows or shrinks. Calls back exactly once.</summary>
    public static void SetOutline(this Figure? figure, bool isOn, float duration, Action? doneCallback)
    {
        figure.OrNull().StopAction(ActionOutline, forceEnd: true);
        var materials = isOn ? SetShader(figure, Shaders.SpriteOutline, isOn) : FindMaterials(figure, Shaders.SpriteOutline);
        if (!figure.Exists() || materials.Count == 0)
        {
            doneCallback?.Invoke();
            return;
        }
        var width = isOn ? 0 : materials[0].GetNumber(MaterialProperties.OutlineWidth, SpineOutlineWidth);
        var growth = CallFuncFloat.Create(FloatController.CreateLerp(width, isOn ? SpineOutlineWidth : 0, duration),
            value => materials.ForEach(material => material.SetNumber(MaterialProperties.OutlineWidth, value)));
        var runner = figure.PlayAction(Sequence.Create(growth, () =>
        {
            if (!isOn)
                figure.SetOutline(false);
            doneCallback?.Invoke();
        }));
        runner.Name = ActionOutline;
    }

    private static List<Material> FindMaterials(Figure? figure, string shader)
    {
        List<Material> materials = [];
        foreach (var renderer in figure.OrNull()?.GetComponentsInChildren<SpriteRenderer>(includeInactive: true) ?? [])
        {
            if (renderer.SharedMaterial is { } material && material.Shader == shader && !materials.Contains(material))
                materials.Add(material);
        }
        return materials;
    }

    /// <summary>Gives all plainly drawn parts that shader, or takes it away. Returns their new materials, one for each colour.</summary>
    private static List<Material> SetShader(Figure? figure, string shader, bool isOn)
    {
        List<Material> materials = [];
        foreach (var renderer in figure.OrNull()?.GetComponentsInChildren<SpriteRenderer>(includeInactive: true) ?? [])
        {
            if ((renderer.SharedMaterial?.Shader ?? Shaders.SpriteDefault) != (isOn ? Shaders.SpriteDefault : shader))
                continue;
            var color = renderer.SharedMaterial?.Color ?? Color.White;
            var material = materials.Find(other => other.Color == color);
            if (material is null)
                materials.Add(material = new Material(isOn ? shader : Shaders.SpriteDefault) { Color = color });
            renderer.SharedMaterial = material;
        }
        return materials;
    }
}
