/*
 * Drives the alpha of a colour adapter from a FloatController. The factories differ only in how
 * they come by these two: an adapter is passed in or made from a game object, and a controller is
 * passed in or built from alphas, a duration and curves. While the action runs, the base class
 * hands each value to Apply, which writes it to the adapter.
 */
using Engine;

namespace Nimbril.Actions;

/// <summary>
/// Gives everything of a colour adapter the alpha of a controller. A sprite renderer, a particle system, an image or
/// another renderer can be passed as the adapter.
/// </summary>
public sealed class Fade : ValueAction<float>
{
    private readonly ColorAdapter _colorAdapter;

    private Fade(ColorAdapter colorAdapter, FloatController controller)
        : base(controller)
        => _colorAdapter = colorAdapter;

    public static Fade Create(ColorAdapter colorAdapter, FloatController controller) => new(colorAdapter, controller);

    /// <summary>
    /// The adapter is made now, not when the action is played. All kinds of renderer are the
    /// default here, whereas the FadeTo extensions default to sprites.
    /// </summary>
    public static Fade Create(
        GameObject gameObject, FloatController controller, RendererType rendererType = RendererType.All, bool hasFlags = false)
        => new(ColorAdapter.Create(gameObject, rendererType, hasFlags), controller);

    public static Fade Create(ColorAdapter colorAdapter, float startAlpha, float endAlpha, float duration)
        => CreateLerp(colorAdapter, startAlpha, endAlpha, duration);

    /// <summary>
    /// The null stands for the easer, which has to be filled to reach the renderer type behind it.
    /// </summary>
    public static Fade Create(
        GameObject gameObject, float startAlpha, float endAlpha, float duration,
        RendererType rendererType = RendererType.All, bool hasFlags = false)
        => CreateLerp(gameObject, startAlpha, endAlpha, duration, null, rendererType, hasFlags);

    public static Fade CreateLerp(ColorAdapter colorAdapter, float startAlpha, float endAlpha, float duration, Evaluator? easer = null)
        => new(colorAdapter, FloatController.CreateLerp(startAlpha, endAlpha, duration, easer));

    /// <summary>
    /// Both curves must be given, even as null; without defaults here, a call with four arguments
    /// goes to the easer overload.
    /// </summary>
    public static Fade CreateLerp(
        ColorAdapter colorAdapter, float startAlpha, float endAlpha, float duration, Curve? curve, Curve? timeCurve)
        => new(colorAdapter, FloatController.CreateLerp(startAlpha, endAlpha, duration, curve, timeCurve));

    public static Fade CreateLerp(
        GameObject gameObject, float startAlpha, float endAlpha, float duration, Evaluator? easer = null,
        RendererType rendererType = RendererType.All, bool hasFlags = false)
        => CreateLerp(ColorAdapter.Create(gameObject, rendererType, hasFlags), startAlpha, endAlpha, duration, easer);

    /// <summary>
    /// The alphas come from the curve itself, so there is no start or end to pass.
    /// </summary>
    public static Fade CreateAnimationCurve(ColorAdapter colorAdapter, Curve curve, float duration)
        => new(colorAdapter, FloatController.CreateAnimationCurve(curve, duration));

    /// <summary>
    /// Sets the alpha outright; to keep differences between the parts, use FadeFactor.
    /// </summary>
    protected override void Apply(float value) => _colorAdapter.Alpha = value;
}
