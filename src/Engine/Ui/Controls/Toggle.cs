using System;

namespace Engine;

/// <summary>Is on or off, and changes when it is tapped.</summary>
public sealed class Toggle : Selectable, IPointerClick
{
    private bool _isOn = true;
    private GameObject? _mark;

    /// <summary>With the new state, whether the player or code has changed it.</summary>
    public event Action<bool>? Changed;

    public bool IsOn
    {
        get => _isOn;
        set
        {
            if (_isOn == value)
                return;
            _isOn = value;
            _mark.OrNull()?.SetActive(_isOn);
            Changed?.Invoke(_isOn);
        }
    }

    /// <summary>Seen only while it is on.</summary>
    public GameObject? Mark
    {
        get => _mark;
        set
        {
            _mark = value;
            _mark?.SetActive(_isOn);
        }
    }

    void IPointerClick.OnPointerClick(PointerEvent pointer)
    {
        if (IsInteractable)
            IsOn = !IsOn;
    }
}
