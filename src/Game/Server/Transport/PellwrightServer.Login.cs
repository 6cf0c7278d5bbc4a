using System.Collections.Generic;
using Engine;
using Nimbril;

namespace Pellwright.Server;

/// <content>Logins, links to other accounts, and devices.</content>
public sealed partial class PellwrightServer
{
    private const int DeviceValuesTimeout = 30;

    public void LoginWithDevice(DeviceInfo deviceInfo, LoginCallback? callback)
        => Login(To(PathType.LoginWithDevice, JsonHelper.Join(ParamKeys.DeviceID, deviceInfo.ID, ParamKeys.Platform, deviceInfo.Platform,
            ParamKeys.Language, LanguageNames.Of(Device.Language))), callback);

    public void LoginWithUserID(string? userID, LoginCallback? callback)
        => SendGetRequest(ForUser(PathType.LoginWithUserID, userID), _ => userID, (id, error) => callback?.Invoke(id, error));

    public void LoginWithLinkID(LinkType linkType, string? linkID, LoginCallback? callback)
        => Login(To(PathType.LoginWithLinkID, JsonHelper.Join(ParamKeys.LinkType, (int)linkType, ParamKeys.LinkID, linkID))
            .Needs(linkID, ErrorCode.LinkIDRequired), callback);

    private void Login(Request request, LoginCallback? callback)
        => Send(request, (text, error) => callback?.Invoke(text is null ? null : ReadPlainValue(text), error));

    public void Link(string? userID, LinkType linkType, string? linkID, LinkCallback? callback)
        => SendPostRequest(ForLink(PathType.Link, userID, linkType, linkID), error => callback?.Invoke(error));

    public void Unlink(string? userID, LinkType linkType, string? linkID, DoneCallback? callback)
        => SendPostRequest(ForLink(PathType.Unlink, userID, linkType, linkID), error => callback?.Invoke(error));

    public void GetLinks(string? userID, GetLinksCallback? callback)
        => SendGetRequest(ForUser(PathType.GetLinks, userID), ReadLinks, (links, error) => callback?.Invoke(links, error));

    private static Dictionary<LinkType, string> ReadLinks(string text)
    {
        var links = new Dictionary<LinkType, string>();
        foreach (var item in text.ReadObjects())
        {
            if (item.TryGetProperty(ParamKeys.LinkType, out _) && item.TryGetProperty(ParamKeys.LinkID, out var linkID))
                links.TryAdd((LinkType)item.GetInt(ParamKeys.LinkType), linkID.ToText());
        }
        return links;
    }

    public void GetUserIDs(string? deviceID, GetListCallback<string>? callback)
        => GetUserIDsAt(GetURL(PathType.GetUserIDs), deviceID, callback);

    public void GetUserIDs(string url, string? deviceID, GetListCallback<string>? callback)
        => GetUserIDsAt(url + GetPath(PathType.GetUserIDs), deviceID, callback);

    private void GetUserIDsAt(string url, string? deviceID, GetListCallback<string>? callback)
        => SendGetRequest(new Request(url, JsonHelper.Join(ParamKeys.DeviceID, deviceID)).Needs(deviceID, ErrorCode.DeviceIDRequired),
            static text => JsonHelper.GetStrings(ReadPlainValue(text)).ConvertAll(static id => id.Trim()),
            (ids, error) => callback?.Invoke(ids, error));

    public void GetDeviceValues(string? deviceID, GetDictionaryCallback<string>? callback)
    {
        var body = JsonHelper.Join(ParamKeys.DeviceID, deviceID, ParamKeys.Keys, AllKeys);
        var request = new Request(GetURL(PathType.GetDeviceValues), body, DeviceValuesTimeout);
        GetMap(request.Needs(deviceID, ErrorCode.DeviceIDRequired), callback);
    }

    public void SetDeviceValues(string? deviceID, Dictionary<string, string>? keyValues, SetCallback? callback)
        => Set(To(PathType.SetDeviceValues, JsonHelper.Join(ParamKeys.DeviceID, deviceID, ParamKeys.KeyValues, ToJson(keyValues)))
            .Needs(deviceID, ErrorCode.DeviceIDRequired).Needs(keyValues, ErrorCode.KeyValuesRequired), callback);

    public void UpdateCountry(string? userID, string? country, UpdateCallback? callback)
        => UpdateCountry(GetURL(PathType.UpdateCountry), userID, country, callback);

    public void UpdateCountry(string url, string? userID, string? country, UpdateCallback? callback)
        => SendPostRequest(new Request(url, JsonHelper.Join(ParamKeys.UserID, userID, ParamKeys.Country, country))
            .NeedsUser(userID).Needs(country, ErrorCode.CountryRequired), error => callback?.Invoke(error));

    private Request ForUser(PathType pathType, string? userID) => To(pathType, JsonHelper.Join(ParamKeys.UserID, userID)).NeedsUser(userID);

    private Request ForLink(PathType pathType, string? userID, LinkType linkType, string? linkID)
        => To(pathType, JsonHelper.Join(ParamKeys.UserID, userID, ParamKeys.LinkType, (int)linkType, ParamKeys.LinkID, linkID))
            .NeedsUser(userID).Needs(linkID, ErrorCode.LinkIDRequired);
}
