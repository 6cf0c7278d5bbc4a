/*
 * Turns curve data into actions that can be played. The public Create for a list calls the one for
 * a single curve, gathers the parts that fit the object into a Parallel, and wraps that in a
 * Repeat when it loops. For a single curve the property type picks the kind of action, and the
 * curve's offset is worked into the controller that feeds it values. Nothing is played here: the
 * caller does that with the action it gets.
 */
using System.Collections.Generic;
using Engine;

namespace Nimbril.Actions;

// Actions made of curves instead of code.
public partial class ActionX
{
    /// <summary>All curves side by side, over and over when it loops. A curve that fits nothing of the object is left out.</summary>
    public static ActionX Create(GameObject go, IReadOnlyList<PropertyCurve> propertyCurves, bool isLoop = false)
    {
        var actions = new List<ActionX>();
        foreach (var curve in propertyCurves)
        {
            if (Create(go, curve) is { } part)
                actions.Add(part);
        }
        var action = Parallel.Create(actions, isOne: false);
        return isLoop ? Repeat.Create(action, -1) : action;
    }

    /// <summary>Null when the object has nothing that the curve could change.</summary>
    public static ActionX? Create(GameObject go, PropertyCurve propertyCurve)
    {
        var controller = FloatController.CreateAnimationCurve(propertyCurve.Curve);
        // Rotation, active state and sorting order take the curve's values as they are, without
        // the offset. The sorting order loses its fraction, so 2.9 gives 2, and its renderer is
        // looked up once, here. Types not named here need a RectTransform.
        return propertyCurve.PropertyType switch
        {
            PropertyType.PositionX => Move1D.CreateMoveX(go, AddOffset(controller, propertyCurve)),
            PropertyType.PositionY => Move1D.CreateMoveY(go, AddOffset(controller, propertyCurve)),
            PropertyType.LocalPositionX => Move1D.CreateMoveLocalX(go, AddOffset(controller, propertyCurve)),
            PropertyType.LocalPositionY => Move1D.CreateMoveLocalY(go, AddOffset(controller, propertyCurve)),
            PropertyType.LocalScaleX => Scale1D.CreateScaleX(go, MultiplyOffset(controller, propertyCurve)),
            PropertyType.LocalScaleY => Scale1D.CreateScaleY(go, MultiplyOffset(controller, propertyCurve)),
            PropertyType.EulerAnglesRawZ => Rotate.Create(go, controller),
            PropertyType.Alpha => Fade.Create(go, AddOffset(controller, propertyCurve)),
            PropertyType.Active => ChangeActive.Create(go, controller),
            PropertyType.SortingOrder => go.GetComponentInChildren<SpriteRenderer>(includeInactive: true) is { } renderer
                ? CallFuncFloat.Create(controller, value => renderer.SortingOrder = (int)value)
                : null,
            _ => go.Rect is { } rect ? Create(rect, propertyCurve.PropertyType, AddOffset(controller, propertyCurve)) : null,
        };
    }

    /// <summary>
    /// The offset is already in the controller, so it must not be added again here.
    /// </summary>
    private static ActionX? Create(RectTransform rect, PropertyType type, FloatController controller) => type switch
    {
        PropertyType.AnchoredPositionX => AnchoredMove1D.CreateMoveX(rect, controller),
        PropertyType.AnchoredPositionY => AnchoredMove1D.CreateMoveY(rect, controller),
        PropertyType.SizeDeltaX => ChangeSizeDelta1D.CreateSizeDeltaX(rect, controller),
        PropertyType.SizeDeltaY => ChangeSizeDelta1D.CreateSizeDeltaY(rect, controller),
        _ => null,
    };

    public static FloatController AddOffset(FloatController controller, PropertyCurve propertyCurve)
    {
        var offset = propertyCurve.Offset;
        // With an offset of 100, a curve value of 5 gives 105. The offset is read once, so
        // changing it later has no effect on this controller.
        return offset.IsAbout(0) ? controller : FloatControllerAdapter.Create(controller, value => offset + value);
    }

    public static FloatController MultiplyOffset(FloatController controller, PropertyCurve propertyCurve)
    {
        var offset = propertyCurve.Offset;
        // An offset of about 0 leaves the curve unscaled instead of flattening it to 0; with 2, a
        // value of 1.5 gives 3.
        return offset.IsAbout(0) ? controller : FloatControllerAdapter.Create(controller, value => offset * value);
    }
}
