using Nimbril;

/// <content>The tournament.</content>
public sealed partial class PanelHome
{
    /// <param name="callback">Called with whether both its art and its tuning are loaded.</param>
    public static void LoadTournamentAssetBundle(Callback<bool> callback)
        => EventBundles.Load<EasterRaceAssetBundle, EasterRaceConfigsAssetBundle>(callback);
}
