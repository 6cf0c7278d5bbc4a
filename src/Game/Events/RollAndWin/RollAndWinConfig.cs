using System;
using System.Collections.Generic;

namespace Nimbril;

/// <summary>The tuning of roll and win: what a die costs, and the laps and prizes of its stages. Stages count from 1.</summary>
[AssetBundleName(AssetBundleNames.RollAndWinConfigs)]
public sealed class RollAndWinConfig : EventConfigsAssetBundle<RollAndWinConfig>
{
    public const int MaxStage = 4;
    public const int CellCount = 24;

    private readonly TextID _titleId = TextID.Text_Trick_or_Treat;
    private readonly TextID _titleOfferId = TextID.Text_Trick_or_Treat;
    private readonly TextID _tokenNameId = TextID.Text_pumpkins;
    private readonly TextID _textButtonId = TextID.text_button_join_now;
    private readonly int _diceExchangeRate = 0;
    private readonly StageConfig? _stage1 = null;
    private readonly StageConfig? _stage2 = null;
    private readonly StageConfig? _stage3 = null;
    private readonly StageConfig? _stage4 = null;
    private readonly List<ItemAmountPercentage> _itemPercentages = [];

    /// <param name="Rewards">For finishing it.</param>
    /// <param name="Items">What lies on its cells.</param>
    public sealed record StageConfig(int LapCount, List<ItemData> Rewards, List<RollAndWinItem> Items);

    public static TextID TitleId => Instance?._titleId ?? TextID.Blank_Text;

    public static TextID TitleOfferId => Instance?._titleOfferId ?? TextID.Blank_Text;

    /// <summary>What the points are called.</summary>
    public static TextID TokenNameId => Instance?._tokenNameId ?? TextID.Blank_Text;

    public static TextID TextButtonId => Instance?._textButtonId ?? TextID.Blank_Text;

    /// <summary>Event points for a die; 0 while it is not known.</summary>
    public static int DiceExchangeRate => Instance?._diceExchangeRate ?? 0;

    public static List<ItemAmountPercentage> ItemPercentages => Instance?._itemPercentages ?? [];

    protected override BundleSource Source
        => new(RemoteConfig.RollAndWinConfigsPath, RemoteConfig.RollAndWinConfigsVersion, RollAndWinAssetBundle.IsRunning);

    public static int GetLapCount(int stage) => Instance?.GetStage(stage)?.LapCount ?? 0;

    public static List<ItemData> GetRewards(int stage) => Instance?.GetStage(stage)?.Rewards ?? [];

    public static List<RollAndWinItem> GetItems(int stage) => Instance?.GetStage(stage)?.Items ?? [];

    public static bool IsComplete(int stage, int lap) => stage > MaxStage || (stage == MaxStage && lap >= GetLapCount(stage));

    private StageConfig? GetStage(int stage) => stage switch
    {
        < 2 => _stage1,
        2 => _stage2,
        3 => _stage3,
        _ => _stage4,
    };

    protected override void OnLoaded()
    {
        if (_diceExchangeRate < 1)
            throw new FormatException("A die must cost at least one point.");
        for (var stage = 1; stage <= MaxStage; stage++)
        {
            if (GetStage(stage) is not { LapCount: > 0, Rewards: not null, Items: { } items })
                throw new FormatException($"Stage {stage} needs laps, rewards and items.");
            if (items.Find(static item => item.Cell is < 1 or > CellCount || item.ItemType == ItemType.Non) is { } stray)
                throw new FormatException($"Stage {stage} has no place for {stray}.");
        }
    }
}
