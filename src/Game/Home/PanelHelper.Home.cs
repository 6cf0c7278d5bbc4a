using Engine;
using Nimbril;
using Pellwright;

/// <content>The home screen. Outside of its scene nothing is found, and callbacks come at once.</content>
public static partial class PanelHelper
{
    public static IMainMenu? GetMainMenu() => GetInstanceInScene<IMainMenu>();

    public static void OpenMainPanel(MainPanelID mainPanelID) => GetInstanceInScene<IOpenMainPanel>()?.OnOpenMainPanel(mainPanelID);

    public static void HidePopupMainMenu(Callback? onComplete) => StartClosePopup(GetMainMenu()?.gameObject, onComplete);

    public static void ShowPopupMainMenu(Callback? onComplete) => StartOpenPopup(GetMainMenu()?.gameObject, onComplete);

    /// <summary>The home screen steps aside for the popup of an event, and is back before <paramref name="onClose"/> is called.</summary>
    /// <param name="template">For a popup that comes with the event's bundle.</param>
    public static void ShowEventPopup<T>(Callback? onClose, Callback? onHideMainMenu = null, GameObject? template = null) where T : class
        => HidePopupMainMenu(() =>
        {
            onHideMainMenu?.Invoke();
            PoolHelper.OpenPopup<T>(template, () => ShowPopupMainMenu(onClose));
        });
}
