using Engine;
using Nimbril;
using Pellwright;

public interface IRewardRush : IPopup
{
    /// <param name="onClaim">Called for the stage's present.</param>
    void OnShow(Callback? onClaim, Callback? onClose);
}

/// <summary>A stage of an event's map is won. The reward itself is given by the caller.</summary>
public abstract class BaseRewardRush : BasePopupHasTitle, IRewardRush
{
    private Callback? _onClaim;

    protected abstract TextID ButtonText { get; }

    protected abstract bool CanClose { get; }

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
        panel.Button("ClaimButton", ColorType.Green, ButtonText, ClaimReward, 50).Sized(360, 116).Anchored(Anchor.Bottom, 0, 42).OnEnter();
    }

    public void OnShow(Callback? onClaim, Callback? onClose)
    {
        _onClaim = onClaim;
        OpenPopup(onClose, CanClose);
    }

    public void ClaimReward() => Answer(_onClaim);

    public override void Exhibit() => OnShow(null, null);
}

[Popup(typeof(IRewardRush))]
public sealed class PopupWinRushCongrate : BaseRewardRush
{
    protected override TextID ButtonText => TextID.Text_Button_Claim;

    protected override bool CanClose => true;
}

public interface IWinStageRush : IRewardRush;

/// <summary>The same for a present that can't be left for later. No map asks for it.</summary>
[Popup(typeof(IWinStageRush))]
public sealed class PopupWinStageRush : BaseRewardRush, IWinStageRush
{
    protected override TextID ButtonText => TextID.Text_Button_Ok;

    protected override bool CanClose => false;
}
