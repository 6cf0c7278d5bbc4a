using Nimbril;

namespace Pellwright;

public interface IPopupBehaviour
{
    bool IsOpened { get; }

    /// <summary>The player may close it.</summary>
    bool CanClose { get; set; }

    /// <summary>It is appearing.</summary>
    bool IsBlockByAnimation { get; set; }

    /// <summary>The player closed it the last time.</summary>
    bool IsCloseByButton { get; }

    /// <summary>Others hear of its opening and closing.</summary>
    bool PostEvent { get; }

    /// <summary>Called each time it has appeared.</summary>
    Callback? OnOpen { get; set; }

    /// <summary>Called when it is gone; every opening sets it anew.</summary>
    Callback? OnClose { get; set; }

    void OpenPopup(Callback? onClose, bool canClose);

    void ClosePopup(bool playAnimation);

    void CloseViaButton();

    /// <summary>Closes it and then calls back with the player's answer, instead of <see cref="OnClose"/>.</summary>
    void CloseWith(Callback? answer);
}
