using System;
using Nimbril;

[HomeIcon(HomeSide.Left, 30)]
public sealed class IconLuckyCard : BaseIconSaga
{
    public override Type PopupType => typeof(ILuckyCard);

    public override UnlockFunctionType UnlockFunctionType => UnlockFunctionType.LuckyCards;

    public override void OnClickButton() => OpenPopup<ILuckyCard>();
}
