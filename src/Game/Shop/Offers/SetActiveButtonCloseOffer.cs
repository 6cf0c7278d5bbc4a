using Engine;
using Pellwright;

namespace Nimbril;

/// <summary>Locks an offer's close button together with the ways out on the coin bar.</summary>
public sealed class SetActiveButtonCloseOffer : Component, ISetActiveCloseButton
{
    public GameObject? OutSideButton { get; set; }

    public bool ButtonActiveSelf
    {
        get => OutSideButton is { ActiveSelf: true };
        set => OutSideButton?.SetActive(value);
    }

    public void OnSetActiveButtonClose(bool isActive, bool canClose)
    {
        GetComponent<IShowCurrentCoinInOffer>()?.SetActiveButtonClose(isActive);
        if (ButtonActiveSelf)
            OutSideButton!.GetComponent<IInteractable>()?.Interactable = isActive;
    }
}
