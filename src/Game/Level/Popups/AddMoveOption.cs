using Engine;
using Nimbril;
using Pellwright;

public interface IAddMoveOption : IPopup
{
    /// <inheritdoc cref="IAddMove.OnShow"/>
    void OnShow(int boughtCount, Callback<int>? onKeepPlaying, Callback? onClose, bool hardLevel);
}

/// <summary>A small pack of moves or a large one, in which some are free.</summary>
[Popup(typeof(IAddMoveOption))]
public sealed class AddMoveOption : BaseAddMove, IAddMoveOption
{
    private const int Small = Configs.NoMoreMovesAddMoves;
    private const int Large = Configs.NoMoreMovesAddManyMoves;
    private const int Free = Large - Configs.NoMoreMovesManyPriceFactor * Small;

    private GameObject _smallButton = null!;
    private GameObject _largeButton = null!;
    private int _smallPrice;

    private int LargePrice => Configs.NoMoreMovesManyPriceFactor * _smallPrice;

    protected override void Build(GameObject popup)
    {
        var panel = BuildSheet(popup, TextID.Message_Add_Moves);
        AddPackOfMoves(panel, Small).Anchored(Anchor.Top, -131, -198);
        AddPackOfMoves(panel, Large).Anchored(Anchor.Top, 131, -198).AddFreeTag(TextManager.GetText(TextID.Text_Free_Moves, Free));
        _smallButton = AddButton(panel, "KeepPlayingButton", ColorType.Green, -131, () => Buy(Small, _smallPrice));
        _largeButton = AddButton(panel, "ManyMovesButton", ColorType.Yellow, 131, () => Buy(Large, LargePrice));
    }

    private static GameObject AddButton(GameObject panel, string name, ColorType color, float x, System.Action onClick)
        => panel.Button(name, color, TextID.Blank_Text, onClick, 46, "icons/icon-coin").Sized(244, 120).Anchored(Anchor.Top, x, -414);

    protected override void ShowPrices(int boughtCount)
    {
        _smallPrice = Price;
        _smallButton.GetComponent<ISetButtonIconText>()!.SetTextButton(PanelHelper.FormatNumberCoin(_smallPrice));
        _largeButton.GetComponent<ISetButtonIconText>()!.SetTextButton(PanelHelper.FormatNumberCoin(LargePrice));
    }

    private void Buy(int moves, int price)
    {
        (Moves, Price) = (moves, price);
        OnClickButton();
    }

    public override void Exhibit() => OnShow(0, null, null, hardLevel: false);
}
