/*
 * Lets the base class handle the change for its own button first, then hands the same ColorType to
 * the ISetButtonInteractable components of the objects in Buttons.
 */
using System.Collections.Generic;
using Engine;

namespace Pellwright;

/// <summary>Passes it on to other buttons.</summary>
public sealed class SetNestedButtonInteractable : SetButtonInteractable
{
    private List<ISetButtonInteractable>? _isetButtonInteractables;

    public GameObject[] Buttons { get; set; } = [];

    /// <summary>
    /// Once the field holds a list, that one is used, so Buttons has to be set before the first
    /// call; a later change has no effect.
    /// </summary>
    private List<ISetButtonInteractable> Nested
        => _isetButtonInteractables ?? Helper.AddComponents(ref _isetButtonInteractables, Buttons);

    public override void OnSetInteractive(ColorType colorType)
    {
        base.OnSetInteractive(colorType);
        foreach (var button in Nested)
            button.OnSetInteractive(colorType);
    }

    public override void OnDisableInteractive(ColorType colorType)
    {
        base.OnDisableInteractive(colorType);
        foreach (var button in Nested)
            button.OnDisableInteractive(colorType);
    }
}
