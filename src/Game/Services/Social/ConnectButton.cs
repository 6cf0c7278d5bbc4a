using Engine;
using Pellwright;

namespace Nimbril;

public interface ILoginFacebook
{
    /// <summary>The press of the button. It logs out a player who is logged in.</summary>
    void LoginFacebook();
}

/// <summary>Makes a button log in or out, and lets it look like what it will do. It shows the reward while that is to be had.</summary>
public abstract class ConnectButton : ButtonComponents, ILoginFacebook
{
    private GameObject _button = null!;
    private GameObject? _bonusObject;

    public bool HideOnLoggedIn { get; set; }

    /// <summary>False greys it out, and hides the reward. It is never true while the login is switched off.</summary>
    public bool Interactable
    {
        get => field && FacebookManager.IsOffered;
        set
        {
            field = value;
            SetLoginState();
        }
    } = true;

    protected override GameObject _ButtonObject => _button;

    /// <param name="button">Below this component's object, which must go on hearing of logins while the button is hidden.</param>
    public void Build(GameObject button) => _button = button;

    protected override void OnStarted() => FacebookManager.Instance.OnLoginResult += OnLoginResult;

    protected override void OnEnabled() => SetLoginState();

    protected override void OnRemoved()
    {
        if (FacebookManager.Active)
            FacebookManager.Instance.OnLoginResult -= OnLoginResult;
    }

    public void LoginFacebook()
    {
        if (FacebookManager.IsLoggedIn)
            FacebookManager.Instance.LogoutFB();
        else if (!Helper.IsOnline())
            PanelHelper.ShowNoticeMessage(TextID.Message_No_Internet);
        else
            LogIn();
    }

    protected virtual void LogIn() => FacebookManager.Instance.LoginFB();

    protected virtual void OnLoginResult(bool isLoggedIn) => SetLoginState();

    private void SetLoginState()
    {
        var (isOffered, isLoggedIn) = (Interactable, FacebookManager.IsLoggedIn);
        _button.SetActive(!(HideOnLoggedIn && (isLoggedIn || !isOffered)));
        SetActiveBonus(isOffered && !isLoggedIn);
        _ISetButton!.SetTextButton(isLoggedIn ? TextID.Button_Fb_Logout : TextID.Button_Fb_Connect);
        var look = _button.GetComponent<ISetButtonInteractable>()!;
        if (isOffered)
            look.OnSetInteractive(isLoggedIn ? ColorType.Red : ColorType.Blue);
        else
            look.OnDisableInteractive(ColorType.Gray);
    }

    /// <summary>The reward is given once, so a player who has had it is never shown the badge.</summary>
    public void SetActiveBonus(bool isActive)
    {
        var isShown = isActive && !GamePrefs.IsLoginFB;
        if (isShown)
            _bonusObject ??= UIFactory.BonusFacebook!.Copy(_button.transform).Anchored(Anchor.TopRight, 0, 32);
        _bonusObject?.SetActive(isShown);
    }
}

/// <summary>The one that stands on a page.</summary>
public sealed class ButtonConnectFB : ConnectButton;

[Template(Path)]
internal sealed class ConnectBonusTemplate : Template
{
    public const string Path = "Social/Bonus";

    public override bool IsInterface => true;

    public override void Build(GameObject root)
        => root.Image("icons/icon-coin").Sized(56, 56).Turned(-10).RectChild("Number").Stretched(2, 0, 2, 2)
            .Text(JsonHelper.Serialize(Configs.LoginFacebookCoinReward), 26, UIFactory.GetTextMeshMaterial(ColorType.Yellow));
}

public sealed partial class UIFactory
{
    public static GameObject? BonusFacebook => Resources.Load<GameObject>(ConnectBonusTemplate.Path);
}
