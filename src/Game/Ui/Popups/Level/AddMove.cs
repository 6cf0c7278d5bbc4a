/*
 * Sells more moves for coins when a level has run out of them. Build lays out the sheet once;
 * OnShow then fills in the prices for this purchase and opens the popup through ShowPopupUseCoin
 * of BaseUseCoin. After a purchase BuySucced passes the number of moves to the callback that
 * OnShow has kept.
 */
using Engine;
using Nimbril;
using Pellwright;

public interface IAddMove : IPopup
{
    /// <param name="boughtCount">How often the player bought moves in this level; each time is dearer.</param>
    /// <param name="onKeepPlaying">Called with the new moves.</param>
    /// <param name="onClose">Called when he gives up.</param>
    /// <param name="hardLevel">For the look.</param>
    void OnShow(int boughtCount, Callback<int>? onKeepPlaying, Callback? onClose, bool hardLevel);
}

/// <summary>No moves left: sells some.</summary>
[Popup(typeof(IAddMove))]
public sealed class AddMove : BaseUseCoin, IAddMove
{
    private GameObject oldPrice = null!;
    private Callback<int>? onKeepPlaying;

    protected override AudioClip? OpenPopupSound => SoundFactory.GetSoundByID(SoundID.PanelAddMoves);

    protected override void Build(GameObject popup)
    {
        popup.With<ShowCurrentCoinHandler>();
        var panel = popup.Panel(590, 590);
        panel.Ribbon(TextID.Title_No_More_Moves);
        panel.CloseButton();
        panel.Warden(CharacterAnimation.Sad);
        panel.RectChild("Message").Sized(490, 80).Anchored(Anchor.Top, 0, -78).Text(TextID.Message_Add_Moves, 32, PopupBuilding.Ink);
        var goods = panel.RectChild("Moves").Image("ui/panel-inset").Sized(250, 190).Anchored(Anchor.Center, 0, 2);
        goods.RectChild("Icon").Image("icons/icon-add-moves").Sized(140, 140).Anchored(Anchor.Center, -34, 6);
        // The same setting that BuySucced hands out, so the number on the sheet is the number the
        // player gets.
        goods.RectChild("Number").Sized(120, 80).Anchored(Anchor.BottomRight, -8, 8)
            .Text(PanelHelper.FormatNumberReward(Configs.NoMoreMovesAddMoves), 58, UIFactory.GetTextMeshMaterial(ColorType.Non));
        panel.Button("KeepPlayingButton", ColorType.Green, TextID.Text_Button_Play_On, OnClickButton, 46).WithPrice()
            .Sized(450, 120).Anchored(Anchor.Bottom, 0, 44);
        // Empty until OnShow writes the price into it, so Build has to come before OnShow.
        oldPrice = panel.RectChild("OldPrice").Sized(90, 34).Anchored(Anchor.Bottom, 152, 168).Text("", 28, PopupBuilding.Ink);
        // A child of the old price, so it moves along with it. Its width is fixed at 64 in a box
        // of 90 and doesn't follow the length of the number.
        oldPrice.RectChild("Line").Image(Color.Parse("#f4473f")).Sized(64, 5).Turned(-12);
    }

    public void OnShow(int boughtCount, Callback<int>? onKeepPlaying, Callback? onClose, bool hardLevel)
    {
        // The parameter hides the field of the same name, hence "this".
        this.onKeepPlaying = onKeepPlaying;
        SetHard(hardLevel);
        // Set before the icon, which shows it, and before the popup opens.
        Price = Configs.GetNoMoreMovesCoins(boughtCount);
        GetComponent<ISetCostIcon>()!.OnSetIcon(Resources.Load<Sprite>("icons/icon-coin"), Price, Configs.FORMAT_AMOUNT_COINS);
        SetText(oldPrice, Configs.GetNoMoreMovesRawCoins(boughtCount));
        ShowPopupUseCoin(onClose);
    }

    /// <summary>
    /// Without a callback, as in Exhibit, nothing is called.
    /// </summary>
    protected override void BuySucced() => onKeepPlaying?.Invoke(Configs.NoMoreMovesAddMoves);

    public override void Exhibit() => OnShow(0, null, null, hardLevel: false);
}
