using Engine;
using Nimbril;
using Pellwright;

public interface IInputName : IPopup
{
    /// <param name="onConfirm">Called with what was written. It takes the price, if it accepts the name.</param>
    /// <param name="price">In coins; 0 for nothing.</param>
    void OnShow(string currentValue, Callback<string>? onConfirm, TextID textTitle, int maxCharacter, Callback? onClose, int price);
}

/// <summary>Asks for a name.</summary>
[Popup(typeof(IInputName))]
public sealed class PopupInputUserName : BasePopupInput, IInputName
{
    private int _price;
    private bool _mustAnswer;

    protected override void Build(GameObject popup)
    {
        base.Build(popup);
        Button.WithPrice();
    }

    public void OnShow(string currentValue, Callback<string>? onConfirm, TextID textTitle, int maxCharacter, Callback? onClose, int price)
    {
        (_price, _mustAnswer) = (price, false);
        GetComponent<ISetCostIcon>()!.OnSetIcon(Resources.Load<Sprite>("icons/icon-coin"), price, Configs.FORMAT_AMOUNT_COINS);
        Show(currentValue, onConfirm, textTitle, TextID.Text_Button_Change, maxCharacter, onClose);
    }

    /// <summary>Who can't leave may keep the name that is proposed.</summary>
    public override void SetActiveButtonClose(bool isActive, bool canClose)
    {
        base.SetActiveButtonClose(isActive, canClose);
        _mustAnswer = !isActive;
        SetButtonText(isActive ? TextID.Text_Button_Change : TextID.Text_Button_Ok);
        SetButtonOn(!isActive);
    }

    protected override bool CanSend(string value) => (_mustAnswer && value.Length > 0) || base.CanSend(value);

    public override void OnClickButton()
    {
        if (GamePrefs.Coins >= _price)
            base.OnClickButton();
        else
            PlayCloseAnimationCallback(() => PanelHelper.ShowPopupNotEnoughtCoin(TextID.Title_Buy_Fail, LeaveForShop, PlayOpenAnimation));
    }

    private void LeaveForShop()
    {
        ClosePopup(playAnimation: false);
        ShopLogEvent.SetPlainVisit();
        PanelHelper.OpenMainPanel(MainPanelID.ShopIAP);
    }

    public override void Exhibit() => OnShow("Milly", null, TextID.Enter_your_name, 16, null, 50);
}
