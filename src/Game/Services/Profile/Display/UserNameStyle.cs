using Engine;

namespace Nimbril;

public interface ISetUserName
{
    void SetText(string userName, UserNameType style);
}

/// <summary>Shows a player's name in plain, silver or golden letters.</summary>
public sealed class UserNameStyle : Component, ISetUserName
{
    public GameObject TextUserNameFree { get; set; } = null!;

    public GameObject TextUserNameSilver { get; set; } = null!;

    public GameObject TextUserNameGolden { get; set; } = null!;

    /// <summary>The one in use; none before the first name.</summary>
    public GameObject? TextUserName { get; set; }

    public string UserName { get; set; } = "";

    public void SetText(string userName, UserNameType style)
    {
        TextUserName = style switch
        {
            UserNameType.Default => TextUserNameFree,
            UserNameType.Silver => TextUserNameSilver,
            UserNameType.Golden => TextUserNameGolden,
            _ => TextUserName,
        };
        ShowTheOneInUse();
        PanelHelper.SetText(TextUserName, userName);
    }

    protected override void OnStarted() => ShowTheOneInUse();

    private void ShowTheOneInUse()
    {
        foreach (var text in (GameObject[])[TextUserNameFree, TextUserNameSilver, TextUserNameGolden])
            text.SetActive(text == TextUserName);
    }
}
