using Engine;
using Pellwright.Server;

namespace Nimbril;

public interface INewItemRanking
{
    void SetData(string userID);

    /// <summary>Ignored when the row has gone on to another player.</summary>
    void OnSetUserData(RankingUserData user);
}

/// <summary>Hands a player's profile to the setters of its tournament row.</summary>
public sealed class ItemNewRanking : Component, INewItemRanking
{
    private string? _userID;

    public GameObject? ComputerMark { get; set; }

    /// <summary>Wipes the name of the player whom the row showed before.</summary>
    public void SetData(string userID)
    {
        if (userID != _userID)
            Show(new RankingUserData(userID) { AvatarID = (int)UserAvatarType.DefaultGirl });
        _userID = userID;
        ComputerMark?.SetActive(ServerHelper.IsFakeUser(userID));
    }

    public void OnSetUserData(RankingUserData user)
    {
        if (this.Exists() && user.UserID == _userID)
            Show(user);
    }

    private void Show(RankingUserData user)
    {
        GetComponent<ISetRankingUserName>()?.SetUserName(user.UserName, user.UserNameType);
        GetComponent<SetRankingUserAvatar>()?.SetUserAvatar(user.AvatarID < 0 ? user.FacebookID : null, UIFactory.GetAvatar(user.AvatarID));
        GetComponent<SetRankingUserAvatarBorder>()?.SetUserAvatarBorder(
            UIFactory.GetAvatarBorder(user.AvatarBorderID), ((UserAvatarBorderType)user.AvatarBorderID).ToBorderType());
    }
}
