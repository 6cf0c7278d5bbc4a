using System.Numerics;
using Engine;
using Nimbril.Actions;

namespace Pellwright;

/// <summary>Makes the button on its object grow a little while it is pressed.</summary>
public abstract class BaseScaleButton : Component
{
    private IInteractable? _iinteractable;
    private float _startScale = 1;
    private bool _isPointerDown;
    private ActionBehaviour? _tween;

    /// <summary>What grows; the object itself unless told otherwise.</summary>
    public Transform? ScaleTarget { get; set; }

    public float Duration { get; set; } = 0.1f;

    public float ScaleFactor { get; set; } = 1.1f;

    private bool _IsPointerEnter
    {
        set
        {
            _tween.OrNull()?.Destroy();
            _tween = Target.ScaleTo(value ? _startScale * ScaleFactor : _startScale, Duration);
        }
    }

    private Transform Target => ScaleTarget.OrNull() ?? transform;

    protected override void OnStarted()
    {
        _iinteractable = GetComponent<IInteractable>();
        // One that is about to pop up starts at nothing.
        _startScale = Target.LocalScale.X is not 0 and var scale ? scale : 1;
    }

    /// <summary>No finger is lifted from a button that is hidden.</summary>
    protected override void OnDisabled()
    {
        if (!_isPointerDown)
            return;
        _isPointerDown = false;
        _tween.OrNull()?.Destroy();
        Target.gameObject.Scaled(_startScale);
    }

    protected override void OnRemoved() => _tween.OrNull()?.Destroy();

    public void PointerDown()
    {
        _isPointerDown = true;
        Scale();
    }

    public void PointerUp()
    {
        _isPointerDown = false;
        _IsPointerEnter = false;
    }

    public void PointerEnter()
    {
        if (_isPointerDown)
            Scale();
    }

    public void PointerExit() => _IsPointerEnter = false;

    private void Scale() => _IsPointerEnter = _iinteractable?.Interactable ?? true;
}

/// <summary>For buttons of the interface.</summary>
public sealed class ScaleButton : BaseScaleButton, IPointerDown, IPointerUp, IPointerEnter, IPointerExit
{
    public void OnPointerDown(PointerEvent pointer) => PointerDown();

    public void OnPointerUp(PointerEvent pointer) => PointerUp();

    public void OnPointerEnter(PointerEvent pointer) => PointerEnter();

    public void OnPointerExit(PointerEvent pointer) => PointerExit();
}

/// <summary>For buttons in the world.</summary>
public sealed class ScaleButton2D : BaseScaleButton, IPointerDownHandler, IPointerUpHandler, IPointerEnterHandler, IPointerExitHandler
{
    public void OnPointerDown(Vector2 position) => PointerDown();

    public void OnPointerUp(Vector2 position) => PointerUp();

    public void OnPointerEnter(Vector2 position) => PointerEnter();

    public void OnPointerExit(Vector2 position) => PointerExit();
}
