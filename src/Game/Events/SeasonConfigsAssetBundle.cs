using System.Linq;

namespace Nimbril;

[AssetBundleName(AssetBundleNames.SeasonConfig)]
public sealed class SeasonConfigsAssetBundle : EventConfigsAssetBundle<SeasonConfigsAssetBundle>
{
    public static int SilverPassMaxLives => GetMaxLives(1, otherwise: 2);

    public static int GoldenPassMaxLives => GetMaxLives(2, otherwise: 4);

    /// <summary>Whether the points reach the last stage; nobody collects any while the stages are not known.</summary>
    public static bool CompletedSeasonPass(int points)
        => Instance is null || ReferenceStorage.MileStonePass is not { } stages || points >= stages.mileStone.Sum();

    /// <summary>How many stages the points reach.</summary>
    public static int GetSeasonMaxStage(int seasonPoints)
        => (Instance is null ? null : ReferenceStorage.MileStonePass)?.GetSeasonMaxStage(seasonPoints) ?? 5;

    private static int GetMaxLives(int track, int otherwise)
        => Instance is null ? otherwise
            : ReferenceStorage.MileStonePassDatas.ForceGet(track)?.listMileStone.FirstOrDefault()?.listItem
                .FirstOrDefault(item => item.itemType == ItemType.MaxLive).number ?? 0;
}
