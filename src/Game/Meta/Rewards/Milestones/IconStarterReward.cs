using System;
using Engine;

namespace Nimbril;

/// <summary>The way to the track of rewards for stars. It stays hidden, as no level earns stars for that track.</summary>
[HomeIcon(HomeSide.Left, 46)]
public sealed class IconStarterReward : BaseIconSaga
{
    public override Type PopupType => typeof(IStarterReward);

    public override UnlockFunctionType UnlockFunctionType => UnlockFunctionType.StarterReward;

    protected override string? Title => TextManager.GetText(TextID.TitleRewardsPass);

    protected override Sprite? _SpriteIcon => Resources.Load<Sprite>("icons/icon-star-full");

    protected override bool _CanActive => false;

    public override void OnClickButton() => OpenPopup<IStarterReward>();
}
