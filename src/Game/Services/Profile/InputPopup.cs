using Engine;
using Nimbril;
using Pellwright;

/// <summary>The player writes a line. It may cost something.</summary>
public abstract class InputPopup : BaseUseCoin
{
    private InputField _field = null!;
    private GameObject _button = null!;
    private Callback<string>? _onConfirm;

    protected override void Build(GameObject popup)
    {
        popup.With<ShowCurrentCoinHandler>();
        var panel = popup.Panel(580, 400);
        panel.Ribbon();
        panel.CloseButton();
        var box = panel.RectChild("Input").Image("ui/input").Sized(480, 96).Anchored(Anchor.Top, 0, -104);
        var text = box.RectChild("Text").Stretched(28, 8, 28, 8).Text("", 36, PopupBuilding.Ink);
        _field = box.AddComponent<InputField>();
        _field.View = text.GetComponent<UiText>();
        _button = panel.Button("OkButton", ColorType.Green, TextID.Text_Button_Ok, OnClickButton).WithPrice()
            .Sized(340, 108).Anchored(Anchor.Bottom, 0, 44).OnEnter();
    }

    protected void Show(string currentValue, Callback<string>? onConfirm, TextID textTitle, TextID textButton,
        int maxCharacter, Callback? onClose, int price)
    {
        _onConfirm = onConfirm;
        SetTitle(textTitle);
        _button.GetComponent<ISetButtonIconText>()!.SetTextButton(textButton);
        Price = price;
        GetComponent<ISetCostIcon>()!.OnSetIcon(Resources.Load<Sprite>("icons/icon-coin"), price, Configs.FORMAT_AMOUNT_COINS);
        _field.CharacterLimit = maxCharacter;
        _field.Text = currentValue;
        ShowPopupUseCoin(onClose);
    }

    public override void OnOpenComplete()
    {
        base.OnOpenComplete();
        _field.Focus();
    }

    protected override void BuySucced() => _onConfirm?.Invoke(_field.Text);
}
