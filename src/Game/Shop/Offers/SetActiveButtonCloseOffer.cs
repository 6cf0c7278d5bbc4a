using Engine;
using Pellwright;

namespace Nimbril;

/// <summary>An offer has two ways out, one on the coin bar and one of its own; they come and go together.</summary>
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
