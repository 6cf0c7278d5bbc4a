using Nimbril;

/// <content>The tournament.</content>
public sealed partial class PanelHome
{
    /// <param name="callback">Hears whether both its art and its tuning have come.</param>
    public static void LoadTournamentAssetBundle(Callback<bool> callback)
        => EventBundles.Load<EasterRaceAssetBundle, EasterRaceConfigsAssetBundle>(callback);
}
