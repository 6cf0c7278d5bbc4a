using Engine;
using Pellwright;

namespace Nimbril;

public interface ITestAccount : IPopup
{
    /// <param name="onEnd">Called when the sheet is gone; true for a login.</param>
    void OnShow(Callback<bool>? onEnd);
}

/// <summary>Stands where a social network would ask for the login, and says so.</summary>
[Popup(typeof(ITestAccount))]
public sealed class TestAccount : BasePopup, ITestAccount
{
    private static readonly PerGame<Sprite?> _picture = new(static ()
        => Helper.CreateAvatar(LocalSocialClient.PaintPicture(), FacebookHelper.AvatarWidth, FacebookHelper.AvatarHeight));

    private Callback<bool>? _onEnd;

    protected override void Build(GameObject popup)
    {
        var panel = popup.Panel(590, 640);
        panel.Ribbon(TextID.Title_Test_Account);
        panel.CloseButton();
        var card = panel.RectChild("Card").Image("ui/panel-inset").Sized(490, 250).Anchored(Anchor.Top, 0, -96);
        card.RectChild("Picture").Image(_picture.Value).Sized(170, 170).Anchored(Anchor.Top, 0, -14);
        card.RectChild("Name").Sized(440, 52).Anchored(Anchor.Bottom, 0, 12).Text(LocalSocialClient.UserName, 36, PopupBuilding.Ink);
        panel.RectChild("Message").Sized(490, 110).Anchored(Anchor.Top, 0, -360).Text(TextID.Message_Test_Account, 28, PopupBuilding.Ink);
        panel.Button("LoginButton", ColorType.Green, TextID.Text_Button_Log_In, () => Answer(() => _onEnd?.Invoke(true)))
            .Sized(380, 108).Anchored(Anchor.Bottom, 0, 46).OnEnter();
    }

    public void OnShow(Callback<bool>? onEnd)
    {
        _onEnd = onEnd;
        OpenPopup(() => onEnd?.Invoke(false));
    }
}
