using Engine;

namespace Nimbril;

/// <summary>Removes the bundles of an event that has ended from the disk. What is loaded stays loaded.</summary>
public static class AssetBundleConfigs
{
    public static void ClearSeason() => Clear(AssetBundleNames.Season, AssetBundleNames.SeasonConfig);

    public static void ClearRollAndwin() => Clear(AssetBundleNames.RollAndWin, AssetBundleNames.RollAndWinConfigs);

    public static void ClearMedalRace() => Clear(AssetBundleNames.MedalRace, AssetBundleNames.MedalRaceConfigs);

    public static void ClearDecoSimulation() => Clear(AssetBundleNames.DecoSimulation, AssetBundleNames.DecoSimulationConfigs);

    public static void ClearAll()
    {
        Clear(AssetBundleNames.Halloween, AssetBundleNames.Xmas, AssetBundleNames.ParkingJam);
        ClearSeason();
        ClearRollAndwin();
        ClearMedalRace();
        ClearDecoSimulation();
    }

    private static void Clear(params string[] names)
    {
        foreach (var name in names)
            BundleCache.Clear(name);
    }
}
