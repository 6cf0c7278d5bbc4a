using System;
using Engine;

namespace Nimbril;

/// <content>The player's name and pictures.</content>
public static partial class GamePrefs
{
    public static string UserName
    {
        get => UserData.UserName;
        set
        {
            var isSame = UserName.IsSame(value);
            UserData.UserName = value ?? "";
            Broadcast(EventID.ChangeUserName, UserName, !isSame);
        }
    }

    public static UserNameType UserNameType { get => (UserNameType)UserData.UserNameType; set => UserData.UserNameType = (int)value; }
    public static bool IsNameChanged
    {
        get => UserData.IsOn(UserDataFlags.ChangedName);
        set => UserData.SetOn(UserDataFlags.ChangedName, value);
    }

    /// <summary>A <see cref="UserAvatarType"/>; below 0 the picture from the social network.</summary>
    public static int AvatarID { get => UserData.AvatarID; set => UserData.AvatarID = value; }

    public static int AvatarBorderID
    {
        get => UserData.AvatarBorderID;
        set
        {
            UserData.AvatarBorderID = value;
            // The borders of the season's passes end with the season; this one comes back then.
            if ((UserAvatarBorderType)value is not (UserAvatarBorderType.Silver or UserAvatarBorderType.Golden))
                PreviewAvatarBorderID = value;
        }
    }

    public static int PreviewAvatarBorderID { get => UserData.PreviewAvatarBorderID; set => UserData.PreviewAvatarBorderID = value; }

    public static string FacebookID { get => UserData.FacebookID; set => UserData.FacebookID = value; }
    public static string FacebookName { get => UserData.FacebookName; set => UserData.FacebookName = value; }
    public static bool IsLoginFB
    {
        get => UserData.IsOn(UserDataFlags.LoggedInFacebook);
        set => UserData.SetOn(UserDataFlags.LoggedInFacebook, value);
    }

    public static bool HasFacebookAvatar
    {
        get => UserData.IsOn(UserDataLocalFlags.FirstTimeGetFacebookAvatar);
        set => UserData.SetOn(UserDataLocalFlags.FirstTimeGetFacebookAvatar, value);
    }

    public static string UserAvatarStringID => AvatarID < 0 ? FacebookID : JsonHelper.Serialize(AvatarID);

    /// <summary>
    /// Calls back with the player's picture; one from the social network comes when it is fetched. A player who may not
    /// have the chosen one gets another.
    /// </summary>
    public static void GetMyAvatar(Action<Sprite?>? callback)
    {
        if (AvatarID < 0 && FacebookManager.IsLoggedIn)
        {
            Helper.GetAvatarUser(FacebookID, callback, isMine: true);
            return;
        }
        if (AvatarID < 0)
            Helper.RemoveCatcheFBAvatar();
        if (AvatarID < 0 || !IsBoughtAvatar(AvatarID))
            AvatarID = (int)Configs.GetRandomUserAvatarID();
        callback?.Invoke(UIFactory.GetAvatar(AvatarID));
    }

    public static bool IsBoughtAvatar(int avatar) => UserData.IsBoughtAvatar(avatar);
    public static bool IsNewAvatar(int avatar) => UserData.IsNewAvatar(avatar);
    public static void SetNewAvatar(int avatar, bool on) => UserData.SetNewAvatar(avatar, on);

    public static void SetBoughtAvatar(UserAvatarType avatar, bool on)
    {
        UserData.SetBoughtAvatar((int)avatar, on);
        if (on)
            SetNewAvatar((int)avatar, true);
    }

    public static bool IsBoughtAvatarBorder(int border) => UserData.IsBoughtAvatarBorder(border);
    public static bool IsNewAvatarBorder(int border) => UserData.IsNewAvatarBorder(border);
    public static void SetNewAvatarBorder(int border, bool on) => UserData.SetNewAvatarBorder(border, on);

    public static void SetBoughtAvatarBorder(UserAvatarBorderType border, bool on)
    {
        UserData.SetBoughtAvatarBorder((int)border, on);
        if (on)
            SetNewAvatarBorder((int)border, true);
    }

    public static bool HasSilverBorder => BoughtSeasonSilver && (DuringSeason || SpecialEventManager.DuringEvent);
    public static bool HasGoldenBorder => BoughtSeasonGold && (DuringSeason || SpecialEventManager.DuringEvent);
}
