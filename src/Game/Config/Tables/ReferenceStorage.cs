/*
 * Gives the game its configuration tables through static properties, each backed by a holder whose
 * function calls Load. Load makes an empty container that knows its table's path, and LoadData
 * fills it from the rows that CSVReader returns. A replacement table is tried out on that same
 * container, so the content is settled only by the last LoadDataFromCSV. The count and item
 * methods go through the properties, so a first call there can trigger a read.
 */
using System.Collections.Generic;
using Engine;

namespace Nimbril;

/// <summary>The tables of prizes, products and dialogues. Each is read when it is first asked for.</summary>
public static partial class ReferenceStorage
{
    private static readonly PerGame<OpenChestScriptableObject> _chests
        = new(static () => Load<OpenChestScriptableObject>(Configs.RESOURCE_OPENCHEST_SCRIPTABLEOBJECT));
    /// <summary>
    /// This field, _adventure and _event share one type and differ only by path, so the compiler
    /// won't notice if two paths are swapped.
    /// </summary>
    private static readonly PerGame<RewardRushScriptable> _rush
        = new(static () => Load<RewardRushScriptable>(Configs.RESOURCE_REWARD_RUSH_SCRIPTABLEOBJECT));
    private static readonly PerGame<RewardRushScriptable> _adventure
        = new(static () => Load<RewardRushScriptable>(Configs.RESOURCE_REWARD_ADVENTURE_SCRIPTABLEOBJECT));
    private static readonly PerGame<RewardRushScriptable> _event
        = new(static () => Load<RewardRushScriptable>(Configs.RESOURCE_REWARD_EVENT_SCRIPTABLEOBJECT));
    private static readonly PerGame<LuckyWheelScriptableObject> _freeWheel
        = new(static () => Load<LuckyWheelScriptableObject>(Configs.RESOURCE_LUCKY_WHEEL_SCRIPTABLEOBJECT));
    private static readonly PerGame<PaidLuckyWheelScriptableObject> _paidWheel
        = new(static () => Load<PaidLuckyWheelScriptableObject>(Configs.RESOURCE_PAID_LUCKY_WHEEL_SCRIPTABLEOBJECT));
    private static readonly PerGame<ComebackRewardsScriptableObject> _comeback
        = new(static () => Load<ComebackRewardsScriptableObject>(Configs.RESOURCE_COMEBACK_REWARDS_SCRIPTABLEOBJECT));
    private static readonly PerGame<PiggyPackRewardsScriptableObject> _piggy
        = new(static () => Load<PiggyPackRewardsScriptableObject>(Configs.RESOURCE_PIGGY_REWARDS_SCRIPTABLEOBJECT));
    private static readonly PerGame<DialogueScriptableObject> _dialogues
        = new(static () => Load<DialogueScriptableObject>(Configs.RESOURCE_DIALOGUE_SCRIPTABLEOBJECT));
    private static readonly PerGame<DailyRewardScriptableObject> _daily
        = new(static () => Load<DailyRewardScriptableObject>(Configs.RESOURCE_DAILY_REWARDS_SCRIPTABLEOBJECT));
    private static readonly PerGame<LuckyCardScriptableObject> _luckyCards
        = new(static () => Load<LuckyCardScriptableObject>(Configs.RESOURCE_LUCKY_CARD_SCRIPTABLEOBJECT));
    private static readonly PerGame<SuperPassScriptableObject> _seasonPass
        = new(static () => Load<SuperPassScriptableObject>(Configs.RESOURCE_SUPER_PASS_SCRIPTABLEOBJECT));
    private static readonly PerGame<StarterRewardScriptableObject> _starter
        = new(static () => Load<StarterRewardScriptableObject>("Config/StarterRewardScriptableObject"));

    public static OpenChestScriptableObject _ChestScriptableObject => _chests.Value;
    public static RewardRushScriptable _RewardRushScriptableObject => _rush.Value;
    public static RewardRushScriptable _AdventureRewardData => _adventure.Value;
    public static RewardRushScriptable _EventRewardData => _event.Value;
    public static LuckyWheelScriptableObject _LuckyWheelScriptableObject => _freeWheel.Value;
    public static PaidLuckyWheelScriptableObject _PaidLuckyWheelScriptableObject => _paidWheel.Value;
    public static ComebackRewardsScriptableObject _ComebackRewardsScriptableObject => _comeback.Value;
    public static PiggyPackRewardsScriptableObject _PiggyPackRewardsScriptableObject => _piggy.Value;
    public static DialogueScriptableObject _DialogueScriptableObject => _dialogues.Value;
    public static DailyRewardScriptableObject _DailyRewardScriptableObject => _daily.Value;
    public static LuckyCardScriptableObject _LuckyCardScriptableObject => _luckyCards.Value;
    public static SuperPassScriptableObject _SuperPassScriptableObject => _seasonPass.Value;
    public static StarterRewardScriptableObject _StarterRewardScriptableObject => _starter.Value;

    public static int StarChestCount => _ChestScriptableObject.chestDatas.Length;
    public static List<ItemData> GetDataStarChest(int index) => _ChestScriptableObject.chestDatas[index].listItem;

    public static int FreeSpinCount => GetWheelFreeSlots().Count;
    /// <summary>
    /// The index is a place in the list of prizes, not WheelSlot.Slot, which is where the wheel
    /// stops.
    /// </summary>
    public static List<ItemData> GetDataFreeSpin(int index) => GetWheelFreeSlots()[index].listItem;
    public static IReadOnlyList<WheelSlot> GetWheelFreeSlots() => _LuckyWheelScriptableObject.listWheelSlot;

    public static int PaidSpinCount => GetWheelPaidSlots().Count;
    public static List<ItemData> GetDataPaidSpin(int index) => GetWheelPaidSlots()[index].listItem;
    public static IReadOnlyList<WheelSlot> GetWheelPaidSlots() => _PaidLuckyWheelScriptableObject.listWheelSlot;

    /// <summary>
    /// Index 0 is the half full bank and 1 the full one; an index past the rows that were read
    /// throws.
    /// </summary>
    public static List<ItemData> GetPiggyRewardsData(int index) => _PiggyPackRewardsScriptableObject.piggyRewardsData[index].listItem;

    /// <summary>A table in the data folder takes the place of the built-in one only if all its rows can be read.</summary>
    public static void LoadData(ScriptableObjectContainer asset)
    {
        // The argument is evaluated first, so this outer load comes after the try-out inside it.
        // It must stay: a refused table has already overwritten the content and Fault, and loading
        // the returned rows replaces both.
        asset.LoadDataFromCSV(CSVReader.Read(asset.linkCsv, findFault: rows =>
        {
            // Loading is itself the test: it sets Fault for the row that can't be read, or to
            // null.
            asset.LoadDataFromCSV(rows);
            // A broken row counts before a shortage. With LeastRows 2, a single good row gives "it
            // needs 2 rows"; null accepts the table.
            return asset.Fault ?? (rows.Count < asset.LeastRows ? $"it needs {asset.LeastRows} rows" : null);
        }));
        ConfigTable.Report(asset.linkCsv.Replace("config/", ""), asset.Fault);
    }

    private static T Load<T>(string path) where T : ScriptableObjectContainer, new()
    {
        // "Config/StarterRewardScriptableObject" becomes "config/StarterReward". The path is set
        // here because linkCsv can only be given at creation, and LoadData needs it.
        var asset = new T { linkCsv = path.Replace("Config/", "config/").Replace("ScriptableObject", "") };
        LoadData(asset);
        return asset;
    }
}
