using Engine;

namespace Nimbril;

// What a tournament row shows of a player's profile. Each setter stands on the row's own object.

public sealed class SetRankingUserName : Component, ISetRankingUserName
{
    public ISetUserName Text { get; set; } = null!;

    public void SetUserName(string userName, UserNameType userNameType) => Text.SetText(userName, userNameType);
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
    public ISetUserBorder Border { get; set; } = null!;

    public void SetUserAvatarBorder(Sprite? border, BorderType borderType) => Border.SetBorder(border, borderType);
}
