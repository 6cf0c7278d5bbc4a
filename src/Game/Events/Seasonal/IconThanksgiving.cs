using System;
using Engine;

namespace Nimbril;

/// <summary>A festive way to the dice board, while the art of Thanksgiving is loaded.</summary>
[HomeIcon(HomeSide.Right, 41)]
public sealed class IconThanksgiving : BaseIconSaga
{
    public override Type PopupType => typeof(IconThanksgiving);

    public override UnlockFunctionType UnlockFunctionType => UnlockFunctionType.Non;

    protected override string? Title => TextManager.GetText(RollAndWinConfig.TitleId);

    protected override Sprite? _SpriteIcon => UIFactory.IconThanksgiving;

    protected override bool _CanActive => ThanksgivingAssetBundle.Active && RollAndWinEvent.IsOpen && RollAndWinEvent.HasBundles;

    public override void OnClickButton()
    {
        if (_CanActive)
            RollAndWinEvent.Open(null, null);
    }
}

public sealed partial class UIFactory
{
    public static Sprite? IconThanksgiving => ThanksgivingAssetBundle.SagaIcon;

    public static Sprite? IconThanksgivingBig => ThanksgivingAssetBundle.UnlockIcon;
}
