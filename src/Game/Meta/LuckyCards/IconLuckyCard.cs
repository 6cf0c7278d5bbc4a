using System;
using Nimbril;

[HomeIcon(HomeSide.Left, 30)]
public sealed class IconLuckyCard : BaseIconSaga
{
    public override Type PopupType => typeof(ILuckyCard);

    public override UnlockFunctionType UnlockFunctionType => UnlockFunctionType.LuckyCards;

    public override void OnClickButton() => OpenPopup<ILuckyCard>();

    /// <summary>The announcement ends with the first pick.</summary>
    public override bool MoveTargetComplete()
    {
        GamePrefs.SetFunctionUnlocked(UnlockFunctionType);
        return GamePrefs.FirstDrawLuckyCard;
    }

    public override void FinishUnlock()
    {
        base.FinishUnlock();
        if (!GamePrefs.FirstDrawLuckyCard)
            PanelHelper.GetInstanceOr<ILuckyCard>(MainMenu.RecheckUnlock)?.OnShowTutorial(MainMenu.RecheckUnlock);
    }
}
