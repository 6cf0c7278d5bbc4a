using Engine;
using Nimbril;
using Pellwright;

public interface IRewardRush : IPopup
{
    /// <param name="onClaim">Called for the stage's present.</param>
    void OnShow(Callback? onClaim, Callback? onClose);
}

/// <summary>A stage of the rush is won. The present itself is up to who has opened this.</summary>
[Popup(typeof(IRewardRush))]
public sealed class PopupWinRushCongrate : BasePopupHasTitle, IRewardRush
{
    private Callback? _onClaim;

    protected override AudioClip? OpenPopupSound => SoundFactory.ShowReward;

    protected override void Build(GameObject popup)
    {
        var panel = popup.Panel(590, 560);
        panel.Ribbon(TextID.Text_Congratulation);
        panel.CloseButton();
        panel.Warden(CharacterAnimation.Win);
        panel.Rays().Anchored(Anchor.Center, 0, 60);
        panel.RectChild("Message").Sized(490, 84).Anchored(Anchor.Top, 0, -78).Text(TextID.text_winrush_congrate, 32, PopupBuilding.Ink);
        panel.RectChild("Picture").Image("icons/icon-chest-open").Sized(210, 210).Anchored(Anchor.Top, 0, -172);
        panel.Button("ClaimButton", ColorType.Green, TextID.Text_Button_Claim, ClaimReward, 50).Sized(360, 116)
            .Anchored(Anchor.Bottom, 0, 42).OnEnter();
    }

    public void OnShow(Callback? onClaim, Callback? onClose)
    {
        _onClaim = onClaim;
        OpenPopup(onClose);
    }

    public void ClaimReward() => Answer(_onClaim);

    public override void Exhibit() => OnShow(null, null);
}
