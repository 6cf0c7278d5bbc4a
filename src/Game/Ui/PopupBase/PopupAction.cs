using Engine;

namespace Pellwright;

/// <summary>Tells the components on a popup's object what happens to it, in their order.</summary>
public sealed class PopupAction : Component, IPopupAction
{
    public void OnEmitOpenPopup()
    {
        foreach (var part in GetComponents<IOpenPopup>())
            part.OnOpenPopup();
    }

    public void OnEmitCloselPopup()
    {
        var viaButton = GetComponent<IPopupBehaviour>()?.IsCloseByButton ?? false;
        foreach (var part in GetComponents<IClosePopup>())
            part.OnClosePopup(viaButton);
    }

    public void OnEmitOpenComplete()
    {
        foreach (var part in GetComponents<IOpenComplete>())
            part.OnOpenComplete();
    }

    public void OnEmitCloseComplete()
    {
        foreach (var part in GetComponents<ICloseComplete>())
            part.OnCloseComplete();
    }
}
