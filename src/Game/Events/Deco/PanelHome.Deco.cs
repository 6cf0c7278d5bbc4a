using Nimbril;

/// <content>The decoration event.</content>
public sealed partial class PanelHome
{
    /// <param name="callback">Called with whether both its art and its tuning are loaded.</param>
    public static void LoadDecoSimulationAssetBundle(Callback<bool> callback)
        => EventBundles.Load<DecoSimulationAssetBundle, DecoSimulationConfigsAssetBundle>(callback);
}
