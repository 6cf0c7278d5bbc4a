using Engine;

namespace Nimbril;

public interface ISetUserName
{
    void SetText(string userName, UserNameType style);
}

/// <summary>Shows a player's name in plain, silver or golden letters.</summary>
public sealed class UserNameStyle : Component, ISetUserName
{
    private UserNameType _currentType = UserNameType.None;

    public TextUserName[] Texts { get; set; } = [];

    public string UserName { get; set; } = "";

    /// <summary><see cref="UserNameType.None"/> keeps the style in use.</summary>
    public void SetText(string userName, UserNameType style)
    {
        if (style is UserNameType.Default or UserNameType.Silver or UserNameType.Golden)
            _currentType = style;
        foreach (var text in Texts)
            text.SetUserName(userName, _currentType);
    }
}

/// <summary>A name that shows for its own style only.</summary>
public sealed class TextUserName : Component, ISetRankingUserName
{
    public UserNameType UserNameType { get; set; } = UserNameType.None;

    public void SetUserName(string userName, UserNameType userNameType)
    {
        gameObject.SetActive(userNameType == UserNameType);
        if (userNameType == UserNameType)
            PanelHelper.SetText(gameObject, userName);
    }
}
