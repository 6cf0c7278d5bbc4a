/*
 * Turns stored commands, gifts and mails into JSON for replies, and makes the changes that
 * requests ask of them. The Describe overloads shape one item each, while GiftOf and MailOf find
 * the item that a request names and refuse when there is none. What they find is the stored object
 * itself, so a new state or count set on it stays in the store.
 */
using System.Linq;
using System.Text.Json;
using Nimbril;
using static Pellwright.Server.PellwrightServer;

namespace Pellwright.Server.Local;

/// <content>Commands, gifts, mails and shared links.</content>
internal sealed partial class GameServer
{
    private static string Describe(RemoteCommandData command) => JsonHelper.Join(ParamKeys.CommandID, command.CommandID,
        ParamKeys.Command, command.Command, ParamKeys.Title, command.Title, ParamKeys.Message, command.Message);

    private static string Describe(GiftData gift) => JsonHelper.Join(ParamKeys.GiftCode, gift.Code, ParamKeys.Title, gift.Title,
        ParamKeys.Message, gift.Message, ParamKeys.Rewards, gift.Rewards, ParamKeys.Conditions, gift.Conditions);

    private static string Describe(Gift gift) => JsonHelper.Join(ParamKeys.GiftCode, gift.Code, ParamKeys.Title, gift.Title,
        ParamKeys.Message, gift.Message, ParamKeys.Rewards, gift.Rewards, ParamKeys.Conditions, gift.Conditions,
        ParamKeys.Limit, gift.Limit, ParamKeys.Redeemed, gift.Redeemed, ParamKeys.State, (int)gift.State,
        ParamKeys.CreatedTime, gift.CreatedTime.ToString2());

    private static string Describe(MailData mail) => JsonHelper.Join(ParamKeys.MailID, mail.Id, ParamKeys.Title, mail.Title,
        ParamKeys.Message, mail.Message, ParamKeys.State, (int)mail.State, ParamKeys.CreatedTime, mail.CreatedTime.ToString2());

    /// <summary>
    /// The request names only the command and no user, so all users are searched. An unknown ID
    /// removes nothing, so the same command can be reported twice.
    /// </summary>
    private void RemoveCommand(string commandID)
    {
        foreach (var user in store.Users.Values)
            user.Commands.RemoveAll(command => command.CommandID == commandID);
    }

    private Gift GiftOf(JsonElement request) => store.Gifts.Find(gift => gift.Code == request.GetString(ParamKeys.GiftCode))
        ?? throw new RefusalException(ErrorCode.GiftCodeNotFound);

    /// <summary>
    /// A pending or expired gift is refused with the same error as an unknown code.
    /// </summary>
    private static void Redeem(Gift gift)
    {
        if (gift.State != GiftState.Active)
            throw new RefusalException(ErrorCode.GiftCodeNotFound);
        // Counts first, then compares: with a Limit of 3 the third redemption still succeeds and
        // expires the gift. A Limit of 0 is not met by the first count of 1.
        if (++gift.Redeemed == gift.Limit)
            gift.State = GiftState.Expired;
    }

    private MailData MailOf(JsonElement request)
        => store.Users.Values.SelectMany(static user => user.Mails).FirstOrDefault(mail => mail.Id == request.GetString(ParamKeys.MailID))
            ?? throw new RefusalException(ErrorCode.ValueNotFound);

    private void AddReferral(JsonElement request)
    {
        var link = request.GetString(ParamKeys.LinkURL);
        store.Referrals.TryAdd(link, []);
        store.Referrals[link].Add(request.GetString(ParamKeys.DeviceID));
    }
}
