using Engine;
using Nimbril;
using Nimbril.Actions;

namespace Pellwright;

/// <summary>Slides the knob of a toggle.</summary>
public sealed class SlideToggle : Component, IToggleChange
{
    private ActionBehaviour? _tween;

    public RectTransform Mover { get; set; } = null!;

    public float OnPosition { get; set; }

    public float OffPosition { get; set; }

    /// <summary>Seconds for the way.</summary>
    public float Speed { get; set; } = 0.1f;

    public void OnValueChange(bool isOn) => Moving(isOn ? OnPosition : OffPosition);

    public void Moving(float position)
    {
        _tween.OrNull()?.Destroy();
        var way = FloatController.CreateLerp(Mover.AnchoredPosition.X, position, Speed, Easers.QuadOut);
        _tween = this.PlayAction(AnchoredMove1D.CreateMoveX(Mover, way));
    }
}
