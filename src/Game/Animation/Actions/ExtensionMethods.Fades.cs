/*
 * Starts fades directly on an object or component and returns the runner that plays them. The
 * FadeTo overloads only fill in defaults and all end in the one that takes both a renderer type
 * and an easer. That one builds the colour adapter, reads the starting alpha from it and plays a
 * Fade action.
 */
using Engine;

namespace Nimbril.Actions;

// Fading in one call, from the alpha that things have then; sprites only, unless other kinds are named.
public static partial class ExtensionMethods
{
    public static ActionBehaviour FadeTo(
        this EngineObject thing, float endAlpha, float duration, Callback? callback = null, UpdateType updateType = UpdateType.Update)
        => thing.FadeTo(endAlpha, duration, RendererType.SpriteRenderer, null, callback, updateType);

    public static ActionBehaviour FadeTo(
        this EngineObject thing, float endAlpha, float duration, RendererType rendererType, Callback? callback = null,
        UpdateType updateType = UpdateType.Update)
        => thing.FadeTo(endAlpha, duration, rendererType, null, callback, updateType);

    public static ActionBehaviour FadeTo(
        this EngineObject thing, float endAlpha, float duration, Evaluator? easer, Callback? callback = null,
        UpdateType updateType = UpdateType.Update)
        => thing.FadeTo(endAlpha, duration, RendererType.SpriteRenderer, easer, callback, updateType);

    public static ActionBehaviour FadeTo(
        this EngineObject thing, float endAlpha, float duration, RendererType rendererType, Evaluator? easer,
        Callback? callback = null, UpdateType updateType = UpdateType.Update)
    {
        // The start is read here, once; a change of alpha made after this call doesn't move it.
        var colorAdapter = ColorAdapter.Create(thing.GetObject(), rendererType);
        // Actions.Fade names the class; a bare Fade would mean the extension method below.
        return thing.PlayAction(Actions.Fade.CreateLerp(colorAdapter, colorAdapter.Alpha, endAlpha, duration, easer), callback, updateType);
    }

    /// <summary>
    /// The controller alone sets the alphas here, so the present one is not read as a start.
    /// </summary>
    public static ActionBehaviour Fade(
        this EngineObject thing, ColorAdapter colorAdapter, FloatController controller, Callback? callback = null,
        UpdateType updateType = UpdateType.Update)
        => thing.PlayAction(Actions.Fade.Create(colorAdapter, controller), callback, updateType);
}
