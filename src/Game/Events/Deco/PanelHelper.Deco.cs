/*
 * Opens the decoration popup and hands out the event's map.
 */
using Nimbril;

/// <content>The decoration game. Its bundles must have come.</content>
public static partial class PanelHelper
{
    public static void ShowPopupDecoSimulation(Callback? onClose, Callback? onHideMainMenu = null)
        => ShowEventPopup<IPopupDecoSimulation>(onClose, onHideMainMenu, DecoSimulationAssetBundle.PopupDecoSimulation);

    /// <summary>
    /// Null until the bundles are there, so callers must check.
    /// </summary>
    public static IChallenge? GetSimulationSaga() => DecoEvent.HasBundles ? GetEventMap<IDecoSimulationSaga>() : null;
}
