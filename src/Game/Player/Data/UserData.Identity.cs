using Engine;

namespace Nimbril;

/// <content>Lists of texts with "|" between them.</content>
public static partial class UserData
{
    private static IdentityValues Identity => _common.Value.Identity;

    public static string Emails { get => Identity.Emails.Value; set => Identity.Emails.Value = value; }
    public static string GiftCodes { get => Identity.GiftCodes.Value; set => Identity.GiftCodes.Value = value; }

    public static void TryAppendEmail(string email) => Append(Identity.Emails, email);
    public static void TryAppendDeviceID() => Append(Identity.DeviceIDs, Device.Id);
    public static void TryAppendAppVersion() => Append(Identity.AppVersions, Device.Version, maxItem: 4);
    public static void TryAppendLocation(string location) => Append(Identity.Locations, location, maxItem: 2);
    public static void AddClaimedGiftCode(string code) => Append(Identity.GiftCodes, code);

    public static bool ClaimedGiftCode(string code) => JsonHelper.ContainItem(GiftCodes, ToEntry(code));
    public static string? LastEmail => JsonHelper.GetLastItem(Emails);

    private static void Append(StringController2 list, string item, int maxItem = 0)
    {
        if (JsonHelper.TryAppend(list.Value, ToEntry(item), out var result, maxItem))
            list.Value = result ?? "";
    }

    /// <summary>A text the player typed stays one entry, in the list and in the file.</summary>
    private static string ToEntry(string text) => text.Replace(JsonHelper.ItemSeparator, ' ').Replace('\n', ' ');

    internal sealed class IdentityValues(ValueList group)
    {
        public readonly StringController2 CloudIDs = group.Text(Keys2.CloudIDs, SyncFuncs2.GreaterThanOrLatest);
        public readonly StringController2 OldUserIDs = group.Text(Keys2.OldUserIDs, SyncFuncs2.GreaterThanOrLatest);
        public readonly StringController2 Emails = group.Text(Keys2.Emails, SyncFuncs2.SyncEmails);
        public readonly StringController2 DeviceIDs = group.Text(Keys2.DeviceIDs, SyncFuncs2.GreaterThanOrLatest);
        public readonly StringController2 AppVersions = group.Text(Keys2.AppVersions, SyncFuncs2.NotEmptyOrLatest);
        public readonly StringController2 GiftCodes = group.Text(Keys2.GiftCodes, SyncFuncs2.GreaterThanOrLatest);
        public readonly StringController2 Locations = group.Text(Keys2.Locations, SyncFuncs2.NotEmptyOrLatest);
    }
}
