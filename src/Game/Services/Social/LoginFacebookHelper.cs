using Engine;
using Pellwright;

namespace Nimbril;

/// <summary>The login button on the popups before and after a level. Its popup makes room for the login, and comes back after it.</summary>
public sealed class LoginFacebookHelper : ConnectButton
{
    private bool _canReopenTarget;

    private IPopupAnimation Host => gameObject.Popup().GetComponent<IPopupAnimation>()!;

    /// <summary>On the upper left corner, across from the close button.</summary>
    public static void AddTo(GameObject panel)
    {
        var place = panel.RectChild("Connect").Sized(84, 86).Anchored(Anchor.TopLeft, -28, 26);
        var helper = place.AddComponent<LoginFacebookHelper>();
        helper.HideOnLoggedIn = true;
        var button = place.IconButton("ConnectButton", ColorType.Blue, "icons/icon-people", helper.LoginFacebook).Stretched()
            .With<SetButtonInteractable>();
        button.RectChild("Caption").Image("ui/pill").Sized(156, 44).Anchored(Anchor.Bottom, 14, -30)
            .RectChild("Text").Stretched(6, 1, 6, 3).Text(TextID.Button_Fb_Connect, 28, ColorType.Non);
        helper.Build(button);
    }

    protected override void LogIn()
    {
        _canReopenTarget = Host.IsOpen;
        Host.OnClose(base.LogIn);
    }

    protected override void OnLoginResult(bool isLoggedIn)
    {
        if (_canReopenTarget)
            Host.OnOpen(null);
        _canReopenTarget = false;
        base.OnLoginResult(isLoggedIn);
    }
}
