using Engine;

namespace Nimbril;

// What a tournament row shows of a player's profile. Each setter stands on the row's own object.

public sealed class SetRankingUserName : Component, ISetRankingUserName
{
    public TextUserName[] Texts { get; set; } = [];

    /// <summary>A style that this game doesn't know, as a server may send, is written plain.</summary>
    public void SetUserName(string userName, UserNameType userNameType)
    {
        var style = userNameType is UserNameType.Silver or UserNameType.Golden ? userNameType : UserNameType.Default;
        foreach (var text in Texts)
            text.SetUserName(userName, style);
    }
}

public sealed class SetRankingUserAvatar : Component
{
    private string? _facebookID;

    public ISetUserAvatar Picture { get; set; } = null!;

    /// <param name="facebookID">With one, that user's picture is fetched, and <paramref name="avatar"/> is not shown.</param>
    public void SetUserAvatar(string? facebookID, Sprite? avatar)
    {
        _facebookID = facebookID;
        if (string.IsNullOrEmpty(facebookID))
            Picture.OnSetAvatar(avatar);
        else
            Helper.GetAvatarUser(facebookID, OnPicture);
    }

    private void OnPicture(string facebookID, Sprite? picture)
    {
        if (this.Exists() && facebookID == _facebookID)
            Picture.OnSetAvatar(picture);
    }
}

public sealed class SetRankingUserAvatarBorder : Component
{
    public UserAvatarBorder[] Borders { get; set; } = [];

    public void SetUserAvatarBorder(Sprite? border, BorderType borderType)
    {
        foreach (var part in Borders)
            part.SetUserAvatarBorder(border, borderType);
    }
}
