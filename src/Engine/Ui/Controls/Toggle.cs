using System;

namespace Engine;

/// <summary>Is on or off, and changes when it is tapped.</summary>
public sealed class Toggle : Selectable, IPointerClick
{
    private bool isOn = true;
    private GameObject? mark;

    /// <summary>With the new state, whoever changed it.</summary>
    public event Action<bool>? Changed;

    public bool IsOn
    {
        get => isOn;
        set
        {
            if (isOn == value)
                return;
            isOn = value;
            mark.OrNull()?.SetActive(isOn);
            Changed?.Invoke(isOn);
        }
    }

    /// <summary>Seen only while it is on.</summary>
    public GameObject? Mark
    {
        get => mark;
        set
        {
            mark = value;
            mark?.SetActive(isOn);
        }
    }

    void IPointerClick.OnPointerClick(PointerEvent pointer)
    {
        if (IsInteractable)
            IsOn = !IsOn;
    }
}
