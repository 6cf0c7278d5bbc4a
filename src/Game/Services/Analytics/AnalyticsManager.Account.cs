using System;
using System.Collections.Generic;

namespace Nimbril;

/// <content>Sessions, logins, codes and reports to the support.</content>
public static partial class AnalyticsManager
{
    public static void LogLoginFacebookSuccess(string? fbId, string? fbName)
        => ServerEvent?.Always(Keys.FacebookId, fbId).Always(Keys.FacebookName, fbName).AddMaxLevel().Send("LoginFacebookSuccess");

    /// <summary>The login went well, but the profile could not be read.</summary>
    public static void LogLoginFacebookSuccess(string? error)
        => ServerEvent?.Always(Keys.Error, error).AddMaxLevel().Send("LoginFacebookSuccess");

    public static void LogLoginFacebookFailed(string? error)
        => ServerEvent?.Always(Keys.Error, error).AddMaxLevel().Send("LoginFacebookFailed");

    public static void LogGiftCode(string code, bool isFailed)
    {
        LogToService(Configs.LOG_EVENT_REDEM_CODE);
        ServerEvent?.Always(Keys.Code, code).AddMaxLevel().AddParam(Keys.Failed, isFailed).Send("GiftCode");
    }

    public static void LogRateUs(SceneID sceneID) => ServerEvent?.Always(Keys.From, sceneID.ToSceneType()).AddMaxLevel().Send("RateUs");

    public static void LogSyncCloud(bool isSuccess) => ServerEvent?.AddMaxLevel().AddParam(Keys.Failed, !isSuccess).Send("SyncCloud");

    public static void SendUserData(string? email, string? message, string? cloudJson, IReadOnlyList<string>? localJsons)
        => ServerEvent?.AddParam("email", email).AddParam("message", message).AddParam("userId", SavedGame.GameDataManager.UserID)
            .AddParam("cloudJson", cloudJson).AddParam("localJsons", JsonHelper.JoinLines(localJsons)).SendQuoted("SendUserData");

    public static void LogStartSession(int sessionCount, DateTime? startTime, DateTime? lastStartTime, DateTime? lastEndTime,
        int startMaxLevel, int lastStartMaxLevel, int lastEndMaxLevel)
    {
        ServerEvent?.Always(Keys.Count, sessionCount).AddParam("startTime", startTime.ToString2())
            .AddParam("lastEndTime", lastEndTime.ToString2())
            .Always("lastSeconds", Seconds(lastEndTime - lastStartTime)).Always("offSeconds", Seconds(startTime - lastEndTime))
            .Always("MaxLevel", startMaxLevel)
            .AddPositive("LastLevelCount", lastStartMaxLevel > 0 ? lastEndMaxLevel - lastStartMaxLevel : 0).Send("StartSession");

        static int Seconds(TimeSpan? span) => (int)MathF.Round((float)(span?.TotalSeconds ?? 0));
    }
}
