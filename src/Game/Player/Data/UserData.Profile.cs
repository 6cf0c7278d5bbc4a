namespace Nimbril;

/// <content>Who the player is.</content>
public static partial class UserData
{
    private static ProfileValues Profile => _common.Value.Profile;

    public static string UserName { get => Profile.UserName.Value; set => Profile.UserName.Value = value; }
    public static int UserNameType { get => Profile.UserNameType.Value; set => Profile.UserNameType.Value = value; }
    public static int AvatarID { get => Profile.AvatarID.Value; set => Profile.AvatarID.Value = value; }
    public static int AvatarBorderID { get => Profile.AvatarBorderID.Value; set => Profile.AvatarBorderID.Value = value; }
    public static int PreviewAvatarBorderID
    {
        get => Profile.PreviewAvatarBorderID.Value;
        set => Profile.PreviewAvatarBorderID.Value = value;
    }
    public static string FacebookID { get => Profile.FacebookID.Value; set => Profile.FacebookID.Value = value; }
    public static string FacebookName { get => Profile.FacebookName.Value; set => Profile.FacebookName.Value = value; }

    public static bool IsBoughtAvatar(int index) => Profile.BoughtAvatar.IsBitOn(index);
    public static void SetBoughtAvatar(int index, bool on) => Profile.BoughtAvatar.SetBitOn(index, on);

    public static bool IsNewAvatar(int index) => Profile.NewAvatar.IsBitOn(index);
    public static void SetNewAvatar(int index, bool on) => Profile.NewAvatar.SetBitOn(index, on);

    public static bool IsBoughtAvatarBorder(int index) => Profile.BoughtAvatarBorder.IsBitOn(index);
    public static void SetBoughtAvatarBorder(int index, bool on) => Profile.BoughtAvatarBorder.SetBitOn(index, on);

    public static bool IsNewAvatarBorder(int index) => Profile.NewAvatarBorder.IsBitOn(index);
    public static void SetNewAvatarBorder(int index, bool on) => Profile.NewAvatarBorder.SetBitOn(index, on);

    internal sealed class ProfileValues(ValueList group)
    {
        // Stamped on the server's copy, not on this one.
        public readonly IntController2 CurrentVersion = group.Int(Keys2.CurrentVersion);
        public readonly IntController2 RequiredVersion = group.Int(Keys2.RequiredVersion);
        public readonly StringController2 UserName = group.Text(Keys2.UserName, SyncFuncs2.SyncUserName);
        public readonly IntController2 UserNameType = group.Int(Keys2.UserNameType);
        public readonly IntController2 AvatarID = group.Int(Keys2.AvatarID);
        public readonly IntController2 AvatarBorderID = group.Int(Keys2.AvatarBorderID);
        public readonly IntController2 PreviewAvatarBorderID = group.Int(Keys2.PreviewAvatarBorderID);
        public readonly FlagsController BoughtAvatar = group.Flags(Keys2.BoughtAvatar, Configs.FreeUserAvatars);
        public readonly FlagsController NewAvatar = group.Flags(Keys2.NewAvatar, SyncFuncs2.Local);
        public readonly FlagsController BoughtAvatarBorder = group.Flags(Keys2.BoughtAvatarBorder, Configs.FreeUserAvatarBorders);
        public readonly FlagsController NewAvatarBorder = group.Flags(Keys2.NewAvatarBorder, SyncFuncs2.Local);
        public readonly StringController2 FacebookID = group.Text(Keys2.FacebookID, SyncFuncs2.NotEmptyOrLatest);
        public readonly StringController2 FacebookName = group.Text(Keys2.FacebookName, SyncFuncs2.NotEmptyOrLatest);
    }
}
