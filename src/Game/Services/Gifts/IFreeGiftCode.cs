using Nimbril;
using Pellwright;

public interface IFreeGiftCode : IPopup
{
    /// <param name="isHasGiftCode">Shows the player's code, and can't be closed; else it invites him to the game's page.</param>
    /// <param name="onAccept">Called after a press of its button.</param>
    void OnShow(bool isHasGiftCode, Callback? onAccept, Callback? onClose);
}

/// <content>A gift code for nothing.</content>
public static partial class PanelHelper
{
    public static void ShowFreeGiftCode(bool hasGiftCode, Callback? onAccept, Callback? onClose)
        => GetInstanceOr<IFreeGiftCode>(onClose)?.OnShow(hasGiftCode, onAccept, onClose);
}
