using System.Collections.Generic;
using System.Linq;
using System.Text.Json;
using Nimbril;

namespace Pellwright.Server;

/// <content>Events, commands of the support, gifts, mails and shared links.</content>
public sealed partial class PellwrightServer
{
    public void PostEvent(string json, PostEventCallback? callback)
        => SendPostRequest(To(PathType.PostEvent3, json), error => callback?.Invoke(error));

    public void RepostEvent(string json, PostEventCallback? callback)
        => SendPostRequest(To(PathType.RepostEvent3, json), error => callback?.Invoke(error));

    public void GetCommands(string? userID, GetCallback<List<RemoteCommandData>>? callback)
        => SendGetRequest(ForUser(PathType.GetCommands, userID), static text => text.ReadList(ReadCommand),
            (commands, error) => callback?.Invoke(commands, error));

    private static RemoteCommandData ReadCommand(JsonElement item) => new(item.GetString(ParamKeys.CommandID),
        item.GetString(ParamKeys.Command), item.GetString(ParamKeys.Title), item.GetString(ParamKeys.Message));

    public void SetCommandExecuted(string? commandID, SetCallback? callback)
        => Set(To(PathType.SetCommandExecuted, JsonHelper.Join(ParamKeys.CommandID, commandID)), callback);

    public void GetFreeGifts(GetCallback<List<GiftData>>? callback)
        => SendGetRequest(To(PathType.GetFreeGifts, ""), static text => text.ReadList(ReadFreeGift),
            (gifts, error) => callback?.Invoke(gifts, error));

    private static GiftData ReadFreeGift(JsonElement item) => new(item.GetString(ParamKeys.GiftCode), item.GetString(ParamKeys.Title),
        item.GetString(ParamKeys.Message), item.GetString(ParamKeys.Rewards), item.GetString(ParamKeys.Conditions));

    public void GetGift(string? giftCode, GetCallback<Gift>? callback)
        => SendGetRequest(To(PathType.GetGift, JsonHelper.Join(ParamKeys.GiftCode, giftCode)).Needs(giftCode, ErrorCode.GiftCodeRequired),
            text => ReadGift(text.ToJsonNode(), giftCode!), (gift, error) => callback?.Invoke(gift, error));

    private static Gift ReadGift(JsonElement node, string giftCode) => new(node.GetString(ParamKeys.GiftCode, giftCode))
    {
        Title = node.GetString(ParamKeys.Title),
        Message = node.GetString(ParamKeys.Message),
        Rewards = node.GetString(ParamKeys.Rewards),
        Conditions = node.GetString(ParamKeys.Conditions),
        Limit = node.GetInt(ParamKeys.Limit),
        Redeemed = node.GetInt(ParamKeys.Redeemed),
        State = (GiftState)node.GetInt(ParamKeys.State),
        CreatedTime = node.GetDate(ParamKeys.CreatedTime),
    };

    public void RedeemGift(string? giftCode, DoneCallback? callback)
        => Do(To(PathType.RedeemGift, JsonHelper.Join(ParamKeys.GiftCode, giftCode)), callback);

    public void GetMails(string? userID, GetCallback<List<MailData>>? callback)
        => SendGetRequest(ForUser(PathType.GetMails, userID), static text => text.ReadList(ReadMail),
            (mails, error) => callback?.Invoke(mails, error));

    private static MailData ReadMail(JsonElement item)
    {
        var id = item.EnumerateObject().Where(static member => member.Name is ParamKeys.MailID or ParamKeys.ID)
            .Select(static member => member.Value.ToText()).FirstOrDefault(static text => text.Length > 0, "");
        return new MailData(id, item.GetString(ParamKeys.Title), item.GetString(ParamKeys.Message), item.GetDate(ParamKeys.CreatedTime))
        {
            State = (MailState)item.GetInt(ParamKeys.State),
        };
    }

    public void SetMailState(string? mailID, MailState state, DoneCallback? callback)
        => Do(To(PathType.SetMailState, JsonHelper.Join(ParamKeys.MailID, mailID, ParamKeys.State, (int)state)), callback);

    public void ShareLink(string? userID, string? linkURL, DoneCallback? callback)
        => Do(To(PathType.ShareLink, JsonHelper.Join(ParamKeys.UserID, userID, ParamKeys.LinkURL, linkURL))
            .NeedsUser(userID).Needs(linkURL, ErrorCode.LinkRequired), callback);

    public void SendReceivedLink(string? receivedLinkURL, string? deviceID, string? adID, DoneCallback? callback)
    {
        var body = JsonHelper.Join(ParamKeys.LinkURL, receivedLinkURL, ParamKeys.DeviceID, deviceID, ParamKeys.AdID, adID);
        Do(To(PathType.SendReceivedLink, body).Needs(receivedLinkURL, ErrorCode.LinkRequired)
            .Needs(deviceID, ErrorCode.DeviceIDRequired).Needs(adID, ErrorCode.AdIDRequired), callback);
    }

    public void GetReceivedLinkCount(string? userID, GetCallback<int>? callback)
        => SendGetRequest(ForUser(PathType.GetReceivedLinkCount, userID), static text => RemoveDoubleQuote(text).ToInt(),
            (count, error) => callback?.Invoke(count, error));

    private void Do(Request request, DoneCallback? callback) => SendPostRequest(request, error => callback?.Invoke(error));
}
