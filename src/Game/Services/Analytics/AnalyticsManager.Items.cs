using System.Collections.Generic;
using System.Text.Json;

namespace Nimbril;

/// <content>Items that the player buys with coins, or is given.</content>
public static partial class AnalyticsManager
{
    /// <summary>Does not test the switch; <see cref="LogRefillItem"/> does.</summary>
    public static void LogBuyItem(ItemType itemType, int amount, SceneID sceneID)
        => SharedDict.Always(Keys.ItemType, itemType).Always(Keys.Amount, amount).Always(Keys.From, sceneID.ToSceneType()).AddMaxLevel()
            .Always(Keys.LevelType, Context.LevelType).AddParam(Keys.Level, Context.Level).AddParam(Keys.Sublevel, Context.Sublevel)
            .Send("BuyItem");

    public static void LogRefillItem(ItemData item, SceneID sceneID)
    {
        if (PellwrightLogEventEnabled)
            LogBuyItem(item.itemType, item.number, sceneID);
    }

    public static void LogBuyItemMenu(ItemData item, Callback? callback = null)
    {
        LogRefillItem(item, SceneID.MainMenu);
        callback?.Invoke();
    }

    public static void LogBuyItemInGame(ItemData item, Callback? callback = null)
    {
        LogRefillItem(item, SceneID.GamePlay);
        callback?.Invoke();
    }

    public static void RefillLiveMainMenuSuccess(ItemData item, Callback? callback) => LogBuyItemMenu(item, callback);
    public static void RefillTicketMainMenuSuccess(ItemData item, Callback? callback) => LogBuyItemMenu(item, callback);
    public static void LogRefillBrainOutTicketMainMenu(ItemData item) => LogBuyItemMenu(item);
    public static void LogBuyParkingJamTicketMainMenu(ItemData item) => LogBuyItemMenu(item);

    public static void LogRefillLiveInGame(ItemData item) => LogBuyItemInGame(item);
    public static void LogRefillTicketInGame(ItemData item) => LogBuyItemInGame(item);
    public static void LogRefillBrainOutTicketInGame(ItemData item) => LogBuyItemInGame(item);
    public static void LogBuyParkingJamTicketInGame(ItemData item) => LogBuyItemInGame(item);
    public static void LogBuyBooster(ItemData item)
    {
        LogBuyItemInGame(item);
        AnalyticsServiceManager.LogEvent(string.Format(Configs.FORMAT_LOG_EVENT_BOOSTER_FIREBASE, item.itemType));
    }

    public static void LogBuyBeginBooster(ItemData item) => LogRefillItem(item, MainGame.Active ? SceneID.GamePlay : SceneID.MainMenu);

    /// <param name="extraValues">By the source: its stage, its level, or the kind of level and the level.</param>
    public static void LogGetItem(ItemType itemType, int value, GetFromType getFromType, params int[]? extraValues)
    {
        if (ServerEvent is not { } dict)
            return;
        dict.AddItem(itemType, value);
        if (itemType == ItemType.EventItem)
            dict.Always(Keys.Total, value + (SpecialEventManager.Thanksgiving ? GamePrefs.RollAndWinPoints : GamePrefs.SeasonPoints));
        dict.Always(Keys.From, getFromType).AddSource(getFromType, extraValues).AddMaxLevel().Send("GetItem");
    }

    public static void LogGetItem(ItemData itemData, GetFromType getFromType)
        => LogGetItem(itemData.itemType, itemData.number, getFromType);

    public static void LogGetItems(IEnumerable<ItemData>? items, GetFromType getFromType, params int[]? extraValues)
    {
        foreach (var item in items ?? [])
            LogGetItem(item.itemType, item.number, getFromType, extraValues);
    }

    /// <param name="text">Tells more of the source, such as a gift code.</param>
    public static void LogGetItems(IEnumerable<ItemData>? items, GetFromType getFromType, string text)
    {
        foreach (var item in items ?? [])
        {
            ServerEvent?.AddItem(item.itemType, item.number).Always(Keys.From, getFromType).AddParam("string", text).AddMaxLevel()
                .Send("GetItem");
        }
    }

    /// <summary>Fewer than no lives are minutes of unlimited ones.</summary>
    private static Dictionary<string, object?> AddItem(this Dictionary<string, object?> dict, ItemType itemType, int amount)
        => itemType == ItemType.Live && amount < 0
            ? dict.Always(Keys.ItemType, ItemType.UnlimitedLive).Always(Keys.Amount, -amount)
            : dict.Always(Keys.ItemType, itemType).Always(Keys.Amount, amount);

    private static Dictionary<string, object?> AddSource(this Dictionary<string, object?> dict, GetFromType source, int[]? extraValues)
        => (source, extraValues) switch
        {
            (GetFromType.RushStageRewards or GetFromType.AdventureStageRewards or GetFromType.ParkingJamStageRewards
                or GetFromType.SeasonFreeRewards or GetFromType.SeasonSilverRewards or GetFromType.SeasonGoldenRewards, [var stage, ..])
                => dict.Always(Keys.Stage, stage),
            (GetFromType.WelcomeLevelRewards or GetFromType.ZoneRewards or GetFromType.BrainOutRewards, [var level, ..])
                => dict.Always(Keys.Level, level),
            (GetFromType.WinLevelRewards, [var levelType, var level, ..])
                => dict.AddParam(Keys.LevelType, levelType).Always(Keys.Level, level),
            _ => dict,
        };

    public static void LogRedeemGift(EventItemType eventItemType, int current, ItemType itemType, int amount)
        => ServerEvent?.Always(Keys.EventItemType, eventItemType).Always(Keys.Current, current)
            .Always(Keys.ItemType, itemType).Always(Keys.Amount, amount).Send("RedeemGift");

    /// <param name="itemsJson">Sent as it is when it is a JSON object or list, else as a string.</param>
    public static void LogRefreshGift(EventItemType eventItemType, int current, string itemsJson)
        => ServerEvent?.Always(Keys.EventItemType, eventItemType).Always(Keys.Current, current)
            .Always(Keys.Items, Embedded(itemsJson)).Send("RefreshGift");

    private static JsonText Embedded(string text)
    {
        if (text is not ['{' or '[', ..])
            return JsonHelper.GetJson(text);
        try
        {
            // Written anew, so that it is one line.
            return new JsonText(JsonSerializer.Serialize(JsonElement.Parse(text)));
        }
        catch (JsonException)
        {
            return JsonHelper.GetJson(text);
        }
    }
}
