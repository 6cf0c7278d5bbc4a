using System;
using System.Collections.Generic;
using System.Numerics;
using Engine;
using Nimbril;

namespace Pellwright;

/// <summary>
/// Brings the touches on a map to the things in it that have a collider, and tells whoever else wants to know of them.
/// While a popup lies over the map it rests.
/// </summary>
public sealed class PointerEvent2D : GetComponentHelper
{
    private static readonly PerGame<Shared> _shared = new(() => new Shared());

    private readonly List<Collider2D> _hits = [];
    private readonly HashSet<Type> _openPopups = [];
    private bool _isPointerDown;
    private GameObject? _target;

    public static event Callback<Vector2>? OnPointerDown2D
    {
        add => _shared.Value.Down += value;
        remove => _shared.Value.Down -= value;
    }

    public static event Callback<Vector2>? OnPointerUp2D
    {
        add => _shared.Value.Up += value;
        remove => _shared.Value.Up -= value;
    }

    public static event Callback<Vector2>? OnPointerDrag2D
    {
        add => _shared.Value.Drag += value;
        remove => _shared.Value.Drag -= value;
    }

    /// <summary>Every frame in which the finger rests, in every mode and under popups too.</summary>
    public static event Callback<Vector2>? OnStationary2D
    {
        add => _shared.Value.Stationary += value;
        remove => _shared.Value.Stationary -= value;
    }

    /// <summary>No tutorial holds the map still.</summary>
    public static bool CanDrag => _shared.Value.CurrentType == Input2DType.AllowAll;

    private static bool CanClick => _shared.Value.CurrentType == Input2DType.ClickOnly;

    private bool _Enabled => _openPopups.Count == 0 && CanDrag;

    /// <summary>Holds in the next scene too, until it is set or taken back.</summary>
    public static void SetInputType(Input2DType inputType)
        => (_shared.Value.PreviousType, _shared.Value.CurrentType) = (_shared.Value.CurrentType, inputType);

    /// <summary>Takes back the last setting, one step only.</summary>
    public static void RevertInputType() => _shared.Value.CurrentType = _shared.Value.PreviousType;

    /// <summary>Call it while handling <see cref="OnPointerDown2D"/>: that press then reaches no button.</summary>
    public static void Catch() => _shared.Value.IsCaught = true;

    /// <summary>Whether the finger came down on it, wherever it is now.</summary>
    public static bool IsPressed(GameObject thing) => ReferenceEquals(_shared.Value.Pressed, thing);

    protected override void OnStarted()
    {
        UserInput.OnPointerDown += OnPointerDown;
        UserInput.OnPointerDrag += OnPointerDrag;
        UserInput.OnStationary += OnStationary;
        UserInput.OnPointerUp += OnPointerUp;
        PopupHelper.OnAnyPopupOpen += OnAnyPopupOpen;
        PopupHelper.OnAnyPopupClose += OnAnyPopupClose;
    }

    protected override void OnRemoved()
    {
        UserInput.OnPointerDown -= OnPointerDown;
        UserInput.OnPointerDrag -= OnPointerDrag;
        UserInput.OnStationary -= OnStationary;
        UserInput.OnPointerUp -= OnPointerUp;
        PopupHelper.OnAnyPopupOpen -= OnAnyPopupOpen;
        PopupHelper.OnAnyPopupClose -= OnAnyPopupClose;
    }

    private void OnPointerDown(Vector2 position)
    {
        if (!CanClick && (!_Enabled || UserInput.IsPointerOverGameObject()))
            return;
        _isPointerDown = true;
        _shared.Value.IsCaught = false;
        _shared.Value.Down?.Invoke(position);
        _shared.Value.Pressed = _shared.Value.IsCaught ? null : CheckRaycast(position);
        if (_shared.Value.Pressed is not { } hit)
            return;
        _target = hit;
        foreach (var part in hit.GetComponents<IPointerDownHandler>())
            part.OnPointerDown(position);
        Enter(hit, position);
    }

    private void OnPointerDrag(Vector2 position)
    {
        if (!_isPointerDown || !_Enabled)
            return;
        _shared.Value.Drag?.Invoke(position);
        var hit = CheckRaycast(position);
        if (_target.Exists() && !ReferenceEquals(_target, hit))
        {
            foreach (var part in _target.GetComponents<IPointerExitHandler>())
                part.OnPointerExit(position);
        }
        _target = hit;
        if (hit is not null)
            Enter(hit, position);
    }

    private static void OnStationary(Vector2 position) => _shared.Value.Stationary?.Invoke(position);

    /// <summary>Goes to what lies under the finger now, whatever was pressed.</summary>
    private void OnPointerUp(Vector2 position)
    {
        if (!_isPointerDown || !(CanClick || _Enabled))
            return;
        _isPointerDown = false;
        _shared.Value.Up?.Invoke(position);
        foreach (var part in CheckRaycast(position)?.GetComponents<IPointerUpHandler>() ?? [])
            part.OnPointerUp(position);
    }

    private static void Enter(GameObject target, Vector2 position)
    {
        foreach (var part in target.GetComponents<IPointerEnterHandler>())
            part.OnPointerEnter(position);
    }

    /// <summary>The thing under a place of the window; of several the one with the greatest z.</summary>
    public GameObject? CheckRaycast(Vector2 position)
    {
        if (Camera.Main is not { } camera)
            return null;
        var place = camera.ScreenToWorld(position);
        _hits.Clear();
        Physics2D.OverlapPoint(new Vector2(place.X, place.Y), _hits);
        Collider2D? top = null;
        foreach (var hit in _hits)
        {
            if (top is null || hit.transform.Position.Z > top.transform.Position.Z)
                top = hit;
        }
        return top?.gameObject;
    }

    private void OnAnyPopupOpen(Type popupType)
    {
        if (!IsMapPage(popupType))
            _openPopups.Add(popupType);
    }

    private void OnAnyPopupClose(Type popupType) => _openPopups.Remove(popupType);

    /// <summary>These hold a map themselves.</summary>
    private static bool IsMapPage(Type popupType)
        => popupType == typeof(IMainMenu) || popupType == typeof(IMainSaga) || popupType == typeof(IPopupChallenge)
            || popupType == typeof(IPopupMinEvent) || popupType == typeof(IPopupEventDecoration)
            || popupType == typeof(IPopupDecoSimulation);

    private sealed class Shared
    {
        public Input2DType CurrentType { get; set; } = Input2DType.AllowAll;

        public Input2DType PreviousType { get; set; } = Input2DType.AllowAll;

        public bool IsCaught { get; set; }

        public GameObject? Pressed { get; set; }

        public Callback<Vector2>? Down { get; set; }

        public Callback<Vector2>? Up { get; set; }

        public Callback<Vector2>? Drag { get; set; }

        public Callback<Vector2>? Stationary { get; set; }
    }
}
