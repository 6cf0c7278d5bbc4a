/*
 * Writes each Vector2 of a controller to the anchored position of a RectTransform. ValueAction
 * drives the controller and calls Apply, while Target can hand the motion to another object.
 */
using System.Numerics;
using Engine;

namespace Nimbril.Actions;

/// <summary>Moves a part of the interface, counted from its anchors.</summary>
public sealed class AnchoredMove : ValueAction<Vector2>
{
    private RectTransform _rectTransform;

    private AnchoredMove(RectTransform rectTransform, Vector2Controller controller)
        : base(controller)
    {
        _rectTransform = rectTransform;
        base.Target = rectTransform.gameObject;
    }

    public override GameObject? Target
    {
        set
        {
            // The base gets the new target even when it is null or has no Rect; then the old
            // RectTransform goes on being moved. The controller isn't touched, so a start read
            // from the first object stays.
            base.Target = value;
            if (value?.Rect is { } rectTransform)
                _rectTransform = rectTransform;
        }
    }

    public override float Duration => 0;

    public static AnchoredMove Create(RectTransform rectTransform, Vector2Controller controller) => new(rectTransform, controller);

    /// <summary>From where it stands when the action is made.</summary>
    public static AnchoredMove Create(RectTransform rectTransform, Vector2 endPos, float duration, Evaluator? easer = null)
        => new(rectTransform, LerpVector2Controller.Create(rectTransform.AnchoredPosition, endPos, duration, easer));

    protected override void Apply(Vector2 value) => _rectTransform.AnchoredPosition = value;
}
