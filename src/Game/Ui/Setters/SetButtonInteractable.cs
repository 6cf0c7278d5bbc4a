using Engine;

namespace Pellwright;

/// <summary>Turns the button on its object on and off, and colours it so.</summary>
public class SetButtonInteractable : Component, ISetButtonInteractable
{
    private IButtonProperties? _isetColor;
    private IInteractable? _iinteractable;

    /// <summary>It can be pressed even while it looks as if it couldn't, to say why.</summary>
    public bool AlwaysInteractive { get; set; }

    public virtual void OnSetInteractive(ColorType colorType) => SetProperties(interactable: true, colorType);

    public virtual void OnDisableInteractive(ColorType colorType) => SetProperties(AlwaysInteractive, colorType);

    private void SetProperties(bool interactable, ColorType colorType)
    {
        if (Helper.GetComponent(ref _iinteractable, gameObject) is { } button)
            button.Interactable = interactable;
        Helper.GetComponent(ref _isetColor, gameObject)?.SetColor(colorType);
    }
}
