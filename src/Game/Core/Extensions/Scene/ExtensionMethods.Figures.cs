using System;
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
        var material = isOn ? SetShader(figure, Shaders.SpriteOutline, isOn) : FindMaterial(figure, Shaders.SpriteOutline);
        if (!figure.Exists() || material is null)
        {
            doneCallback?.Invoke();
            return;
        }
        var width = isOn ? 0 : material.GetNumber(MaterialProperties.OutlineWidth, SpineOutlineWidth);
        var growth = CallFuncFloat.Create(FloatController.CreateLerp(width, isOn ? SpineOutlineWidth : 0, duration),
            value => material.SetNumber(MaterialProperties.OutlineWidth, value));
        var runner = figure.PlayAction(Sequence.Create(growth, () =>
        {
            if (!isOn)
                figure.SetOutline(false);
            doneCallback?.Invoke();
        }));
        runner.Name = ActionOutline;
    }

    private static Material? FindMaterial(Figure? figure, string shader)
    {
        foreach (var renderer in figure.OrNull()?.GetComponentsInChildren<SpriteRenderer>(includeInactive: true) ?? [])
        {
            if (renderer.SharedMaterial is { } material && material.Shader == shader)
                return material;
        }
        return null;
    }

    /// <summary>Gives all plainly drawn parts one material with that shader, or takes it away. None when nothing changed.</summary>
    private static Material? SetShader(Figure? figure, string shader, bool isOn)
    {
        Material? material = null;
        foreach (var renderer in figure.OrNull()?.GetComponentsInChildren<SpriteRenderer>(includeInactive: true) ?? [])
        {
            if ((renderer.SharedMaterial?.Shader ?? Shaders.SpriteDefault) != (isOn ? Shaders.SpriteDefault : shader))
                continue;
            material ??= new Material(isOn ? shader : Shaders.SpriteDefault);
            renderer.SharedMaterial = material;
        }
        return material;
    }
}
