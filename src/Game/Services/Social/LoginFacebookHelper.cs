using Engine;
using Pellwright;

namespace Nimbril;

/// <summary>The login button on the popups before and after a level. Its popup makes room for the login, and comes back after it.</summary>
public sealed class LoginFacebookHelper : ConnectButton
{
    private bool _canReopenTarget;

    /// <summary>The first levels ask nothing of a new player.</summary>
    protected override bool IsShown => GamePrefs.MaxLevel >= LevelUnlockFunctionScriptableObject.Instance?.LevelUnlockSaga;

    private IPopupAnimation Host => gameObject.Popup().GetComponent<IPopupAnimation>()!;

    /// <summary>Above the sheet's left corner, beside the figure.</summary>
    public static void AddTo(GameObject panel)
    {
        var place = panel.RectChild("Connect").Sized(160, 70).Anchored(Anchor.TopLeft, -30, 116);
        var helper = place.AddComponent<LoginFacebookHelper>();
        helper.HideOnLoggedIn = true;
        helper.Build(place.Button("ConnectButton", ColorType.Blue, TextID.Button_Fb_Connect, helper.LoginFacebook, 26).Stretched());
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
