using System;
using System.Numerics;
using Engine;
using Nimbril;

namespace Pellwright;

/// <summary>A button in the world, found by its collider. It clicks unless it was moved since it was pressed.</summary>
public class Button2D : Component, ICommonButton, IButton, IInteractable, IBlockButton,
    IPointerDownHandler, IPointerUpHandler, IPointerExitHandler, IPointerEnterHandler
{
    private const float MaxSquaredWay = 1e-10f;

    private bool _interactable = true;
    private Action? _onClick;
    private Vector3 _currentPosition;
    private bool _canClick;
    private bool _blockingOthers;
    private AudioClip? _clickSound;

    public bool HasSound { get; set; } = true;

    public Callback<bool>? OnInteractableChanged { get; set; }

    public AudioClip? ClickSound
    {
        get => _clickSound ?? PanelHelper.ClickButton;
        set => _clickSound = value;
    }

    public bool Interactable
    {
        get => _interactable;
        set
        {
            _interactable = value;
            OnInteractableChanged?.Invoke(value);
        }
    }

    public bool Clickable => _interactable && (!UserInput.BlockOtherButtons || _blockingOthers);

    protected virtual bool _isPlaySound => HasSound;

    public void AddListener(Action onClick) => _onClick += onClick;

    public void RemoveListener(Action onClick) => _onClick -= onClick;

    public void OnPointerDown(Vector2 position) => (_currentPosition, _canClick) = (transform.Position, true);

    public void OnPointerEnter(Vector2 position) => _canClick = true;

    public void OnPointerExit(Vector2 position) => _canClick = false;

    public void OnPointerUp(Vector2 position)
    {
        if (!_canClick)
            return;
        _canClick = false;
        if (PointerEvent2D.IsPressed(gameObject) && Vector3.DistanceSquared(_currentPosition, transform.Position) < MaxSquaredWay)
            ClickButon();
    }

    /// <summary>Tells whether it reacts at all, not whether it did now.</summary>
    public bool OnClickButton()
    {
        ClickButon();
        return _interactable;
    }

    public void ClickButon()
    {
        if (!Clickable)
            return;
        UnblockOthers();
        _onClick?.Invoke();
        PlaySound();
    }

    public void PlaySound()
    {
        if (_isPlaySound)
            PanelHelper.PlaySound(ClickSound);
    }

    public void OnBlockOthers()
    {
        _blockingOthers = true;
        ButtonMode.Set(isBlocking: true);
    }

    public void OnUnblockOthers() => UnblockOthers();

    public void UnblockOthers()
    {
        _blockingOthers = false;
        ButtonMode.Set(isBlocking: false);
    }
}
