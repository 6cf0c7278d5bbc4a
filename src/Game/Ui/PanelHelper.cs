using System;
using Engine;
using Nimbril;
using Pellwright;

/// <summary>
/// Through this everybody opens popups, each kind by a short call of its own. The calls of one family stand in one file;
/// a new family is a new file.
/// </summary>
public static partial class PanelHelper
{
    private static readonly PerGame<bool> _isTestPopup = new();

    /// <summary>Every popup that is asked for is made anew, to be looked at.</summary>
    public static bool IsTestPopup
    {
        get => _isTestPopup.Value;
        set => _isTestPopup.Value = value;
    }

    public static event Callback<Type>? OnAnyPopupOpen
    {
        add => PopupHelper.OnAnyPopupOpen += value;
        remove => PopupHelper.OnAnyPopupOpen -= value;
    }

    public static event Callback<Type>? OnAnyPopupClose
    {
        add => PopupHelper.OnAnyPopupClose += value;
        remove => PopupHelper.OnAnyPopupClose -= value;
    }

    public static void AddOpenPopupListner(Type popupType, Callback<Type> callback) => PopupHelper.AddOpenPopupListner(popupType, callback);

    public static void RemoveOpenPopupListner(Type popupType, Callback<Type> callback)
        => PopupHelper.RemoveOpenPopupListner(popupType, callback);

    public static void AddClosePopupListner(Type popupType, Callback<Type> callback)
        => PopupHelper.AddClosePopupListner(popupType, callback);

    public static void RemoveClosePopupListner(Type popupType, Callback<Type> callback)
        => PopupHelper.RemoveClosePopupListner(popupType, callback);

    /// <summary>The popup that serves the interface, to be filled and opened.</summary>
    public static T? GetInstance<T>(bool autoSpawn = true) where T : class => PoolHelper.GetInstance<T>(autoSpawn);

    public static T? GetInstance<T>(Transform? parent, bool autoSpawn = true) where T : class
        => PoolHelper.GetInstance<T>(parent, autoSpawn);

    /// <summary>The same for a caller who waits for the popup: when there is none, that is logged and the callback runs at once.</summary>
    public static T? GetInstanceOr<T>(Callback? onMissing) where T : class
    {
        var popup = GetInstance<T>();
        if (popup is null)
            onMissing?.Invoke();
        return popup;
    }

    public static T? GetInstanceInScene<T>() where T : class => PoolHelper.GetInstanceInScene<T>();

    public static bool IsOpen<T>() where T : class => PoolHelper.GetPopup<T>(autoSpawn: false) is { IsOpened: true };

    public static void OpenPopup<T>(Callback? onClose = null) where T : class => PoolHelper.OpenPopup<T>(onClose);

    public static void OpenPopupInScene<T>(Callback? onClose = null) where T : class => PoolHelper.OpenPopupInScene<T>(onClose);

    /// <summary>Calls back when it is gone, or at once when it isn't there.</summary>
    public static void ClosePopup<T>(Callback? onComplete = null) where T : class => PoolHelper.ClosePopup<T>(onComplete);

    /// <summary>Lets a popup come back that has made room for another.</summary>
    public static void StartOpenPopup(GameObject? popup, Callback? onComplete) => PoolHelper.StartOpenPopup(popup, onComplete);

    /// <summary>Lets a popup make room for another; it stays open.</summary>
    public static void StartClosePopup(GameObject? popup, Callback? onComplete) => PoolHelper.StartClosePopup(popup, onComplete);

    /// <summary>Nothing can be touched until <see cref="StopWaiting"/>.</summary>
    /// <param name="useIcon">Something turns; else a text asks for patience.</param>
    /// <param name="callback">Called when it shows.</param>
    public static void StartWaiting(bool useIcon = true, Callback? callback = null)
    {
        if (GetInstance<IWaiting>() is not { } waiting)
            return;
        if (waiting.GetComponent<IPopupBehaviour>() is { } behaviour)
            behaviour.OnOpen = callback;
        waiting.OnShow(useIcon, null);
    }

    public static void StopWaiting() => ClosePopup<IWaiting>();
}
