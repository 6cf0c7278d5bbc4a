using System;
using System.Linq;

namespace Nimbril;

/// <summary>
/// The tuning of the decoration game: what each level of each object costs, the stages with their rewards, and the texts.
/// Objects, levels and stages count from 0; one beyond its table reads as the nearest.
/// </summary>
[AssetBundleName(AssetBundleNames.DecoSimulationConfigs)]
public sealed class DecoSimulationConfigsAssetBundle : EventConfigsAssetBundle<DecoSimulationConfigsAssetBundle>
{
    public const string EventTitle = nameof(EventTitle);
    public const string StartMessage = nameof(StartMessage);
    public const string ClearGround = nameof(ClearGround);
    public const string FirstBuild = nameof(FirstBuild);
    public const string TitleOffer = nameof(TitleOffer);
    public const string RewardMessage = nameof(RewardMessage);
    public const string DuringMessage = nameof(DuringMessage);
    public const string ButtonDuringPopup = nameof(ButtonDuringPopup);

    /// <summary>The cost and the highest level of an object that is not known.</summary>
    private const int OutOfReach = 1000;

    /// <summary>The record has one bit for each.</summary>
    private const int MostStages = 30;

    private readonly DecoSimulatioConfigsData[]? _upgradeDatas = null;
    private readonly DecoSimulatioRewardData? _firstReward = null;
    private readonly DecoSimulatioRewardData[]? _rewards = null;
    private readonly CountCollectData[] _useTokenCountCollectDatas = [];
    private readonly EffectMoveData _rewardPointEffectMoveData = new();
    private readonly int[]? _rewardPoints = null;
    private readonly LanguageAssetData[] _textDatas = [];

    public static DecoSimulatioConfigsData[]? UpgradeDatas => Instance?._upgradeDatas;

    public static int DecoObjectCount => UpgradeDatas?.Length ?? 0;

    /// <summary>For clearing the ground.</summary>
    public static DecoSimulatioRewardData? FirstReward => Instance?._firstReward;

    public static DecoSimulatioRewardData[]? Rewards => Instance?._rewards;

    /// <summary>How many points must have been spent for each stage.</summary>
    public static int[]? RewardPoints => Instance?._rewardPoints;

    /// <summary>How many stages there are.</summary>
    public static int StageRewards => RewardPoints?.Length ?? 0;

    /// <summary>The last stage's points: the full bar.</summary>
    public static int MaxRewardPoints => RewardPoints?[^1] ?? 0;

    public static EffectMoveData? RewardPointEffectMoveData => Instance?._rewardPointEffectMoveData;

    public static string? TextEventTitle => Instance?.GetText(EventTitle);

    public static string? TextStartMessage => Instance?.GetText(StartMessage);

    public static string? TextClearGround => Instance?.GetText(ClearGround);

    public static string? TextFirstBuild => Instance?.GetText(FirstBuild);

    public static string? TextTitleOffer => Instance?.GetText(TitleOffer);

    public static string? TextStartRewardMessage => Instance?.GetText(RewardMessage);

    public static string? TextDuringMessage => Instance?.GetText(DuringMessage);

    public static string? TextButtonDuringPopup => Instance?.GetText(ButtonDuringPopup);

    protected override BundleSource Source
        => new(RemoteConfig.DecoSimulationConfigsPath, RemoteConfig.DecoSimulationConfigsVersion,
            DecoSimulationAssetBundle.IsLoadedAtStart);

    public static DecoSimulatioConfigsData? GetUpgradeData(int index) => UpgradeDatas.ForceGet(index);

    /// <summary>The step from that level to the next.</summary>
    public static DecoSimulatioUpgradeCost GetUpgradeData(int index, int level) => GetUpgradeData(index)?.GetData(level) ?? default;

    public static void GetUpgradeData(int index, int level, out int maxLevel, out int cost)
        => (maxLevel, cost) = GetUpgradeData(index) is { } data ? (data.LevelMax, data.GetData(level).Cost) : (OutOfReach, OutOfReach);

    /// <summary>For reports, and the id of the text that the player reads.</summary>
    public static string? GetName(int index) => GetUpgradeData(index)?.Name;

    public static int GetLevelMax(int index) => GetUpgradeData(index)?.LevelMax ?? 0;

    public static DecoSimulatioRewardData? GetRewardData(int index) => Rewards.ForceGet(index);

    /// <summary>How this many points fly when they are spent; null if they don't.</summary>
    public static CollectParams? GetUseTokenCollectParams(int total)
        => Instance?._useTokenCountCollectDatas.LastOrDefault(data => data.Count <= total)?.CollectData is { } flight
            ? (flight with { Sprite = flight.Sprite ?? DecoSimulationAssetBundle.CollectIcon }).GetCollectParams(total)
            : null;

    /// <summary>English, translated, stands in for a language that has no texts at all, not for single texts that it lacks.</summary>
    public string? GetText(string textID)
    {
        if (Array.Find(_textDatas, static data => data.LanguageType == TextManager.CurrentLanguage) is { } own)
            return own.GetText(textID);
        var english = Array.FindLast(_textDatas, static data => data.LanguageType == LanguageType.English)?.GetText(textID);
        return english is null ? null : TextManager.Translate(english);
    }

    protected override void OnLoaded()
    {
        if (_upgradeDatas is not { Length: > 0 }
            || !_upgradeDatas.All(static data => data.Datas is { Length: > 0 } && data.Datas.All(static step => step.Cost > 0)))
            throw new FormatException("Each object needs levels, and each level a cost.");
        if (_upgradeDatas.Length > DecoPlot.All.Count)
            throw new FormatException($"The map has plots for {DecoPlot.All.Count} objects.");
        if (_rewardPoints is not { Length: > 0 and <= MostStages } || _rewardPoints[0] < 1
            || !_rewardPoints.Order().SequenceEqual(_rewardPoints))
            throw new FormatException($"It needs 1 to {MostStages} stages with rising points.");
        if (_upgradeDatas.Sum(static data => data.Datas.Sum(static step => step.Cost)) < _rewardPoints[^1])
            throw new FormatException("All objects together don't reach the last stage.");
        if (_firstReward is null || _rewards is not { Length: > 0 })
            throw new FormatException("It needs a first reward and those of the stages.");
        foreach (var reward in _rewards)
            reward.RequireItems();
    }
}
