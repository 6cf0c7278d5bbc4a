using Engine;
using Nimbril;
using Pellwright;

public interface IBuyBooster : IPopup
{
    void OnShow(BoosterType type);
}

/// <summary>Sells a few of a booster that has run out.</summary>
[Popup(typeof(IBuyBooster))]
public sealed class BuyBooster : BaseUseCoin, IBuyBooster
{
    private GameObject _pack = null!;
    private GameObject _description = null!;
    private BoosterType _type;
    private int _amount;

    protected override void Build(GameObject popup)
    {
        popup.With<ShowCurrentCoinHandler>();
        var panel = popup.Panel(590, 580);
        panel.Ribbon();
        panel.CloseButton();
        _pack = panel.AddPack("icons/icon-booster-joker", "").Anchored(Anchor.Top, 0, -92);
        _description = panel.RectChild("Description").Sized(490, 100).Anchored(Anchor.Top, 0, -298).Text("", 30, PopupBuilding.Ink);
        panel.Button("BuyButton", ColorType.Green, TextID.Text_Button_Buy, OnClickButton, 46).WithPrice()
            .Sized(400, 116).Anchored(Anchor.Bottom, 0, 44);
    }

    public void OnShow(BoosterType type)
    {
        _type = type;
        (var name, var purpose, _amount, Price) = type switch
        {
            BoosterType.Joker => (TextID.Joker_Name, TextID.Joker_Desc, Configs.JokerBuyAmount, Configs.JokerBuyCoins),
            BoosterType.Clown => (TextID.Clown_Name, TextID.Clown_Desc, Configs.ClownBuyAmount, Configs.ClownBuyCoins),
            BoosterType.PoliceCar => (TextID.Policecar_Name, TextID.Policecar_Desc, Configs.PoliceCarBuyAmount, Configs.PoliceCarBuyCoins),
            _ => (TextID.ChangeCarName, TextID.ChangeCarDescription, Configs.ChangeCarBuyAmount, Configs.ChangeCarBuyCoins),
        };
        SetTitle(name);
        SetText(_description, purpose);
        _pack.GetChild("Icon", includeInactive: true)!.GetComponent<Image>()!.Sprite = UIFactory.GetSpriteItemRewards(type.ToItemType());
        SetText(_pack.GetChild("Number", includeInactive: true), PanelHelper.FormatNumberReward(_amount));
        GetComponent<ISetCostIcon>()!.OnSetIcon(Resources.Load<Sprite>("icons/icon-coin"), Price, Configs.FORMAT_AMOUNT_COINS);
        ShowPopupUseCoin(null);
    }

    protected override void BuySucced()
    {
        switch (_type)
        {
            case BoosterType.Joker: GamePrefs.AddJokers(_amount, true); break;
            case BoosterType.Clown: GamePrefs.AddClowns(_amount, true); break;
            case BoosterType.PoliceCar: GamePrefs.AddPoliceCars(_amount, true); break;
            default: GamePrefs.AddChangeCars(_amount, true); break;
        }
    }

    public override void Exhibit() => OnShow(BoosterType.ChangeCar);
}
