using System;
using Nimbril;

/// <summary>Shows while a gift waits.</summary>
[HomeIcon(HomeSide.Left, 10)]
public sealed class IconDailyReward : BaseIconSaga
{
    public override Type PopupType => typeof(IDailyReward);

    public override UnlockFunctionType UnlockFunctionType => UnlockFunctionType.DailyReward;

    protected override bool _CanActive => GamePrefs.HasDailyReward;

    public override void OnClickButton() => OpenPopup<IDailyReward>();
}
