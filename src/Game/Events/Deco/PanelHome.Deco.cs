using Nimbril;

/// <content>The decoration event.</content>
public sealed partial class PanelHome
{
    /// <param name="callback">Hears whether both its art and its tuning have come.</param>
    public static void LoadDecoSimulationAssetBundle(Callback<bool> callback)
        => EventBundles.Load<DecoSimulationAssetBundle, DecoSimulationConfigsAssetBundle>(callback);
}
