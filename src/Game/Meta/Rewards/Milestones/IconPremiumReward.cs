using System;
using Engine;
using Nimbril;

/// <summary>Only in the paid edition.</summary>
[HomeIcon(HomeSide.Left, 45)]
public sealed class IconPremiumReward : BaseIconSaga
{
    public override Type PopupType => typeof(IPremiumReward);

    public override UnlockFunctionType UnlockFunctionType => UnlockFunctionType.PremiumReward;

    protected override string? Title => TextManager.GetText(TextID.Text_Premium_User);

    protected override Sprite? _SpriteIcon => Resources.Load<Sprite>("icons/icon-crown");

    protected override bool _CanActive => GamePrefs.CanGetPremiumRewards;

    public override void OnClickButton() => PanelHelper.ShowPremiumReward(() => SetActive(_CanActive));
}
