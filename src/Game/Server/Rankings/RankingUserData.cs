using System;
using System.Collections.Generic;
using System.Text.Json;
using Nimbril;

namespace Pellwright.Server;

/// <summary>What a row of a ranking shows of its player. The keys are those of the player's values on the server.</summary>
public sealed record RankingUserData(string UserID)
{
    private const string IDKey = PellwrightServer.ParamKeys.ID;

    /// <summary>One line, whatever the server sent.</summary>
    public string UserName { get; set => field = value.ReplaceLineEndings(" "); } = "";

    public UserNameType UserNameType { get; init; }

    /// <summary>Below 0 for the picture of the social account.</summary>
    public int AvatarID { get; init; }

    public int AvatarBorderID { get; init; }

    public int PreviewAvatarBorderID { get; init; }

    public string FacebookID { get; init; } = "";

    public bool SubscriptionSubscribed { get; init; }

    public static RankingUserData CreateFromCurrentUser(string userID) => new(userID)
    {
        UserName = GamePrefs.UserName,
        UserNameType = GamePrefs.UserNameType,
        AvatarID = GamePrefs.AvatarID,
        AvatarBorderID = GamePrefs.AvatarBorderID,
        PreviewAvatarBorderID = GamePrefs.PreviewAvatarBorderID,
        FacebookID = GamePrefs.FacebookID,
        SubscriptionSubscribed = GamePrefs.Subscribed,
    };

    /// <summary>From the server's JSON.</summary>
    public static List<RankingUserData> CreateList(string? json) => json.ReadList(Read);

    /// <summary>Null for an empty text.</summary>
    public static RankingUserData? Deserialize(string? json, bool isSimpleJson = false)
    {
        if (string.IsNullOrEmpty(json))
            return null;
        if (isSimpleJson)
            return Read(json.ToJsonNode());
        var values = KeyValueList.Deserialize(json);
        return Read(key => values.GetString(key));
    }

    private static RankingUserData Read(JsonElement node) => Read(key => node.GetString(key));

    private static RankingUserData Read(Func<string, string> get) => new(get(IDKey))
    {
        UserName = get(Keys2.UserName),
        UserNameType = (UserNameType)get(Keys2.UserNameType).ToInt(),
        AvatarID = get(Keys2.AvatarID).ToInt(),
        AvatarBorderID = get(Keys2.AvatarBorderID).ToInt(),
        PreviewAvatarBorderID = get(Keys2.PreviewAvatarBorderID).ToInt(),
        FacebookID = get(Keys2.FacebookID),
        SubscriptionSubscribed = get(Keys2.SubscriptionSubscribed).ToBool(),
    };

    public string Serialize()
    {
        var values = KeyValueList.Shared;
        values.CheckAdd(IDKey, UserID);
        values.CheckAdd(Keys2.UserName, UserName);
        values.CheckAdd(Keys2.UserNameType, (int)UserNameType);
        values.CheckAdd(Keys2.AvatarID, AvatarID);
        values.CheckAdd(Keys2.AvatarBorderID, AvatarBorderID);
        values.CheckAdd(Keys2.PreviewAvatarBorderID, PreviewAvatarBorderID);
        values.CheckAdd(Keys2.FacebookID, FacebookID);
        values.CheckAdd(Keys2.SubscriptionSubscribed, SubscriptionSubscribed);
        return values.Serialize().ReplaceLineEndings(" ");
    }
}
