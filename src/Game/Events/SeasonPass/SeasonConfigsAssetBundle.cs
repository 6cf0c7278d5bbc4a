using System;
using System.Collections.Generic;
using System.Linq;

namespace Nimbril;

/// <summary>The tuning of the season: its stages, the rewards of its three tracks, and the products that open the paid ones.</summary>
[AssetBundleName(AssetBundleNames.SeasonConfig)]
public sealed class SeasonConfigsAssetBundle : EventConfigsAssetBundle<SeasonConfigsAssetBundle>
{
    /// <summary>The saved game has a bit for each.</summary>
    private const int MostStages = 31;

    private readonly EventLanguageData[] _eventTitles = [];
    private readonly EventLanguageData[] _eventStartMessage = [];
    private readonly TypeIAP _silverPass = TypeIAP.superpass_499;
    private readonly TypeIAP _goldenPass = TypeIAP.superpass_1499;
    private readonly MileStonePass _mileStonePass = new(null, []);

    /// <summary>Free, silver, golden; for each stage a text such as "Coin|50_Joker|1".</summary>
    private readonly string[][] _mileStonePassDatas = [];

    private ListMileStoneData[] _tracks = [];

    public static TypeIAP SilverPass => Instance?._silverPass ?? TypeIAP.Non;

    public static TypeIAP GoldenPass => Instance?._goldenPass ?? TypeIAP.Non;

    public static int SilverPassMaxLives => Active ? GetMaxLives(GetDataMileStonePassVIP1()) : 2;

    public static int GoldenPassMaxLives => Active ? GetMaxLives(GetDataMileStonePassVIP2()) : 4;

    public MileStonePass MileStonePass => _mileStonePass;

    internal TypeIAP SilverProduct => _silverPass;

    protected override BundleSource Source
        => new(RemoteConfig.SeasonConfigsPath, RemoteConfig.SeasonConfigsVersion, GamePrefs.DuringSeason);

    public static string? GetTitle()
        => Instance is null ? TextManager.GetText(TextID.Text_Season) : EventLanguageData.GetText(Instance._eventTitles);

    public static string? GetStartMessage()
        => Instance is null ? TextManager.GetText(TextID.Text_Season_Is_On) : EventLanguageData.GetText(Instance._eventStartMessage);

    public static MileStonePass? GetMileStonePass() => Instance?._mileStonePass;

    /// <summary>How many stages the points reach.</summary>
    public static int GetSeasonMaxStage(int seasonPoints) => GetMileStonePass()?.GetSeasonMaxStage(seasonPoints) ?? 5;

    /// <summary>Whether the points reach the last stage; true while the stages are not known.</summary>
    public static bool CompletedSeasonPass(int point)
        => GetMileStonePass() is not { } stages || stages.GetSeasonMaxStage(point) == stages.mileStone.Count;

    /// <summary>Whether the points reach a stage that the player has not yet seen opening.</summary>
    public static bool HasUnlockMilestoneSeasonPass(int curentMilestone, int point)
        => GamePrefs.DuringSeason && GetMileStonePass()?.GetSeasonMaxStage(point) > Math.Max(1, curentMilestone);

    /// <summary>The points that a stage needs beyond the one before.</summary>
    public static int GetItemRequire(int index) => (GetMileStonePass()?.mileStone).ForceGet(index);

    public static ListMileStoneData[]? GetMileStonePassDatas() => Instance?._tracks;

    public static ListMileStoneData? GetDataMileStonePassFree() => GetMileStonePassDatas().ForceGet(index: 0);

    public static ListMileStoneData? GetDataMileStonePassVIP1() => GetMileStonePassDatas().ForceGet(1);

    public static ListMileStoneData? GetDataMileStonePassVIP2() => GetMileStonePassDatas().ForceGet(2);

    public static ItemData GetFirstFreeItem() => GetFirstRewards(GetDataMileStonePassFree()).ForceGet(0);

    public static List<ItemData>? GetGoldenPassReward() => GetFirstRewards(GetDataMileStonePassVIP2());

    private static List<ItemData>? GetFirstRewards(ListMileStoneData? track) => track?.listMileStone.ForceGet(0)?.listItem;

    private static int GetMaxLives(ListMileStoneData? track)
        => GetFirstRewards(track)?.Find(static item => item.itemType == ItemType.MaxLive).number ?? 0;

    protected override void OnLoaded()
    {
        _tracks = Array.ConvertAll(_mileStonePassDatas, static track => new ListMileStoneData(track));
        var steps = _mileStonePass.mileStone;
        if (steps.Count is < 2 or > MostStages || steps[0] < 0 || steps.Skip(1).Any(static step => step < 1))
            throw new FormatException($"A season has 2 to {MostStages} stages, and each after the first needs points.");
        if (_tracks.Length == 0 || _tracks.Any(track => track.listMileStone.Count != steps.Count))
            throw new FormatException("Every track needs a reward for every stage.");
    }
}
