namespace Nimbril;

/// <summary>The tuning of the tournament.</summary>
[AssetBundleName(AssetBundleNames.MedalRaceConfigs)]
public sealed class EasterRaceConfigsAssetBundle : EventConfigsAssetBundle<EasterRaceConfigsAssetBundle>
{
    private readonly EventLanguageData[] _eventTitles = [];

    protected override BundleSource Source
        => new(RemoteConfig.TournamentConfigsPath, RemoteConfig.TournamentConfigsVersion, EasterRaceAssetBundle.IsRunning);

    public static string? GetTextTitle() => Instance is null ? null : EventLanguageData.GetText(Instance._eventTitles);
}
