/*
 * The common part of popups that sell moves for coins. A derived class builds the sheet with
 * BuildSheet and puts the pack on it with BuildPack. OnShow then sets the price, lets ShowPrices
 * write it and opens the popup; BuySucced reports Moves to the kept callback.
 */
using Engine;
using Nimbril;

/// <summary>No moves left: sells some.</summary>
public abstract class BaseAddMove : BaseUseCoin
{
    private GameObject oldPrice = null!;
    private Callback<int>? onKeepPlaying;

    /// <summary>How many the player buys.</summary>
    protected int Moves { get; set; } = Configs.NoMoreMovesAddMoves;

    protected override AudioClip? OpenPopupSound => SoundFactory.GetSoundByID(SoundID.PanelAddMoves);

    /// <summary>
    /// Returns the panel, so that the caller can pass it to BuildPack or add parts of its own.
    /// </summary>
    protected static GameObject BuildSheet(GameObject popup, TextID message)
    {
        popup.With<ShowCurrentCoinHandler>();
        var panel = popup.Panel(590, 590);
        panel.Ribbon(TextID.Title_No_More_Moves);
        panel.CloseButton();
        panel.Warden(CharacterAnimation.Sad);
        panel.RectChild("Message").Sized(490, 80).Anchored(Anchor.Top, 0, -78).Text(message, 32, PopupBuilding.Ink);
        return panel;
    }

    /// <summary>One pack, its price, and the one that is struck out.</summary>
    protected void BuildPack(GameObject panel)
    {
        // The number is written here once. Moves has to be set before, or the pack shows another
        // number than BuySucced hands out.
        panel.AddPack("icons/icon-add-moves", PanelHelper.FormatNumberReward(Moves)).Anchored(Anchor.Top, 0, -178);
        panel.Button("KeepPlayingButton", ColorType.Green, TextID.Text_Button_Play_On, OnClickButton, 46).WithPrice()
            .Sized(450, 120).Anchored(Anchor.Top, 0, -426);
        oldPrice = panel.RectChild("OldPrice").Sized(110, 46).Anchored(Anchor.Top, 125, -376).Text("", 38, PopupBuilding.Ink);
        // Strikes out the old price with a fixed width of 84 in a box of 110.
        oldPrice.RectChild("Line").Image(Color.Parse("#f4473f")).Sized(84, 6).Turned(-12);
    }

    public void OnShow(int boughtCount, Callback<int>? onKeepPlaying, Callback? onClose, bool hardLevel)
    {
        this.onKeepPlaying = onKeepPlaying;
        SetHard(hardLevel);
        Price = Configs.GetNoMoreMovesCoins(boughtCount);
        ShowPrices(boughtCount);
        ShowPopupUseCoin(onClose);
    }

    /// <summary>
    /// Price is already set when this runs. This version needs the oldPrice that BuildPack creates
    /// and an ISetCostIcon on the popup; an override that doesn't call it has to show the prices
    /// itself.
    /// </summary>
    protected virtual void ShowPrices(int boughtCount)
    {
        GetComponent<ISetCostIcon>()!.OnSetIcon(Resources.Load<Sprite>("icons/icon-coin"), Price, Configs.FORMAT_AMOUNT_COINS);
        SetText(oldPrice, Configs.GetNoMoreMovesRawCoins(boughtCount));
    }

    /// <summary>
    /// Reads Moves at the time of the purchase, not the value it had when the popup was shown.
    /// </summary>
    protected override void BuySucced() => onKeepPlaying?.Invoke(Moves);
}
