using Pellwright;

namespace Nimbril;

/// <summary>
/// An event that begins invites the player, once. After a no it waits behind its icon. What else comes up only once counts here, too.
/// </summary>
internal static class Invitation
{
    private const string KeyFormat = "Invited_{0}";

    /// <summary>False once the player has been invited to this edition.</summary>
    public static bool IsDue<T>(int edition) where T : class, IPopup => LocalPrefs.GetInt(GetKey<T>()) != edition;

    public static void Note<T>(int edition) where T : class, IPopup => LocalPrefs.SetInt(GetKey<T>(), edition);

    /// <summary>Opens the popup. Its own button means yes; the close button and Escape mean no.</summary>
    public static void Show<T>(Callback onYes, Callback onNo) where T : class, IPopup
    {
        var popup = PanelHelper.GetInstanceOr<T>(onNo);
        popup?.OpenPopup(() => Answer(popup, onYes, onNo));
    }

    /// <summary>Shows an event's packs. Whoever asks for them, they then count as offered in this edition.</summary>
    public static void Offer<T>(int edition, ShopLocationType location, Callback? onClose) where T : class, IPopupOffer
    {
        Note<T>(edition);
        ShopLogEvent.SetData(location, ShopFromType.Menu);
        PanelHelper.GetInstanceOr<T>(onClose)?.OnShow(onClose);
    }

    /// <summary>For a popup that has just closed. One that went with its scene means no.</summary>
    public static void Answer(IPopup popup, Callback onYes, Callback onNo)
        => (popup.GetComponent<IPopupBehaviour>() is { IsCloseByButton: false } ? onYes : onNo)();

    private static string GetKey<T>() => string.Format(KeyFormat, typeof(T).Name);
}
