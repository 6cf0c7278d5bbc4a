using System;

namespace Nimbril;

/// <summary>
/// The events of the attribution service, which tells what advertising has brought a player. There is none, so none is sent.
/// </summary>
public static class AttributionHelper
{
    /// <summary>Names that such a service defines itself.</summary>
    public static class StandardEvents
    {
        public const string LOGIN = "login";
        public const string LEVEL_ACHIEVED = "level_achieved";
        public const string PURCHASE = "purchase";
        public const string CUSTOMER_USER_ID = "customer_user_id";
        public const string LEVEL = "level";
        public const string SCORE = "score";
        public const string CONTENT_ID = "content_id";
        public const string ORDER_ID = "order_id";
        public const string REVENUE = "revenue";
        public const string CURRENCY = "currency";
        public const string QUANTITY = "quantity";
        public const string RECEIPT_ID = "receipt_id";
    }

    public static class EventNames
    {
        public const string Login = StandardEvents.LOGIN;
        public const string PlayLevel = "play_level";
        public const string WinLevel = StandardEvents.LEVEL_ACHIEVED;
        public const string LoseLevel = "lose_level";
        public const string PlayMode = "play_mode";
        public const string WinMode = "win_mode";
        public const string LoseMode = "lose_mode";
        public const string PlayMiniGame = "play_mini_game";
        public const string WinMiniGame = "win_mini_game";
        public const string LoseMiniGame = "lose_mini_game";
        public const string StartPurchase = "start_purchase";
        public const string Purchase = StandardEvents.PURCHASE;
        public const string PurchaseFailure = "purchase_failure";
    }

    public static class ParamNames
    {
        public const string CustomerUserId = StandardEvents.CUSTOMER_USER_ID;
        public const string Level = StandardEvents.LEVEL;
        public const string Score = StandardEvents.SCORE;
        public const string LoseType = "lose_type";
        public const string ModeType = "mode_type";
        public const string MiniGameType = "game_type";
        public const string MaxLevel = "max_level";
        public const string ContentId = StandardEvents.CONTENT_ID;
        public const string OrderId = StandardEvents.ORDER_ID;
        public const string Path = "path";
        public const string Error = "error";
    }

    /// <summary>Where a real service would be started.</summary>
    public static void Init() { }

    public static void LogLogin(string userId) => LogEvent(EventNames.Login, (ParamNames.CustomerUserId, userId));

    public static void LogPlayLevel(int level) => LogEvent(EventNames.PlayLevel, (ParamNames.Level, level));

    public static void LogWinLevel(int level, int score)
        => LogEvent(EventNames.WinLevel, (ParamNames.Level, level), (ParamNames.Score, score));

    public static void LogLoseLevel(int level, string loseType)
        => LogEvent(EventNames.LoseLevel, (ParamNames.Level, level), (ParamNames.LoseType, loseType));

    public static void LogPlayMode(string modeType, int level, int maxLevel)
        => LogTry(EventNames.PlayMode, (ParamNames.ModeType, modeType), level, maxLevel);

    public static void LogWinMode(string modeType, int level, int maxLevel)
        => LogTry(EventNames.WinMode, (ParamNames.ModeType, modeType), level, maxLevel);

    public static void LogLoseMode(string modeType, int level, string loseType, int maxLevel)
        => LogTry(EventNames.LoseMode, (ParamNames.ModeType, modeType), level, maxLevel, (ParamNames.LoseType, loseType));

    public static void LogPlayMiniGame(string gameType, int level, int maxLevel)
        => LogTry(EventNames.PlayMiniGame, (ParamNames.MiniGameType, gameType), level, maxLevel);

    public static void LogWinMiniGame(string gameType, int level, int maxLevel)
        => LogTry(EventNames.WinMiniGame, (ParamNames.MiniGameType, gameType), level, maxLevel);

    public static void LogLoseMiniGame(string gameType, int level, string loseType, int maxLevel)
        => LogTry(EventNames.LoseMiniGame, (ParamNames.MiniGameType, gameType), level, maxLevel, (ParamNames.LoseType, loseType));

    public static void LogStartPurchase(string itemId, string path)
        => LogEvent(EventNames.StartPurchase, (ParamNames.ContentId, itemId), (ParamNames.Path, path));

    /// <summary>A service that validates the purchases knows of them already.</summary>
    public static void LogPurchase(string itemId, string path, string orderId)
    {
        if (!RemoteConfig.AppsflyerValidatePurchase)
            LogEvent(EventNames.Purchase, (ParamNames.ContentId, itemId), (ParamNames.Path, path), (ParamNames.OrderId, orderId));
    }

    public static void LogPurchaseFailure(string itemId, string path, string error)
        => LogEvent(EventNames.PurchaseFailure, (ParamNames.ContentId, itemId), (ParamNames.Path, path), (ParamNames.Error, error));

    public static void LogEventPurchase(float revenue, string itemType, string order, string _)
        => LogEvent("", (StandardEvents.REVENUE, revenue), (StandardEvents.CURRENCY, "USD"), (StandardEvents.QUANTITY, 1),
            (StandardEvents.CONTENT_ID, itemType), (StandardEvents.ORDER_ID, order), (StandardEvents.RECEIPT_ID, ""));

    private static void LogTry(string eventName, (string, object) kind, int level, int maxLevel, params (string, object)[] outcome)
        => LogEvent(eventName, [kind, (ParamNames.Level, level), .. outcome, (ParamNames.MaxLevel, maxLevel)]);

    /// <summary>Where a real service would take over. It takes all values as texts.</summary>
    private static void LogEvent(string eventName, params (string Name, object Value)[] values)
        => ReportFile.Write("attribution", eventName,
            Array.ConvertAll(values, static pair => new AnalyticsParameter(pair.Name, JsonHelper.PlainText(pair.Value))));
}
