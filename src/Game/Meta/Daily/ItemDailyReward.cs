using Engine;
using Nimbril;
using Pellwright;

/// <summary>A wide day, with a claim button of its own.</summary>
public sealed class ItemDailyReward : ItemDailyReward2
{
    private const float ButtonWidth = 230;
    private const float TickInset = 40;

    private GameObject _buttonClaim = null!;
    private GameObject _boardOrder = null!;
    private GameObject _textOrder = null!;
    private Callback<int>? _onClaim;
    private int _orderNumber;
    private bool _isClaimed;

    public override void Build()
    {
        base.Build();
        _buttonClaim = gameObject.Button("DayButton", ColorType.Blue, TextID.Text_Button_Claim, Claim, 30, "icons/icon-video")
            .Sized(ButtonWidth, 88).Anchored(Anchor.Right, -24, -22);
        _boardOrder = gameObject.RectChild("Order").Image("ui/badge").Sized(56, 56);
        _textOrder = _boardOrder.RectChild("Number").Stretched(bottom: 4).Number(30, ColorType.Red);
    }

    /// <summary>A pile of parcels makes the end of the week look worth coming back for.</summary>
    protected override void BuildGift(GameObject gift)
    {
        gift.RectChild("Glow").Image("ui/glow").Sized(170, 170).With<Spinner>(static spinner => spinner.Speed = 25);
        foreach (var side in new[] { -1, 1 })
            gift.RectChild("Parcel").Image("icons/icon-gift").Sized(84, 84).Anchored(Anchor.Center, 104 * side, -10).Turned(-12 * side);
        gift.RectChild("Middle").Image("icons/icon-gift").Sized(120, 120);
    }

    public override void SetData(DailyRewardData data, int order, bool isClaim, bool isToday, Callback<int>? onClaim)
    {
        base.SetData(data, order, isClaim, isToday, onClaim);
        (_onClaim, _orderNumber, _isClaimed) = (onClaim, order, isClaim);
        var hasButton = isToday && !isClaim;
        _buttonClaim.Scaled(1).SetActive(hasButton);
        Content.Stretched(top: 50, right: hasButton ? ButtonWidth : 0, bottom: 10);
        SetLook(isFree: false);
        _boardOrder.GetComponent<Image>()!.Sprite = UIFactory.GetBoardOrderItemStartRewards(isToday);
        PanelHelper.SetText(_textOrder, order);
        SetPositions();
    }

    /// <summary>In a column of days the numbers stand right and left in turn, across from the ticks. The last day has none.</summary>
    private void SetPositions()
    {
        _boardOrder.SetActive(_orderNumber < Configs.NumberItemDailyReward);
        if (!_boardOrder.ActiveSelf)
            return;
        var (side, half) = (_orderNumber % 2 == 1 ? 1 : -1, gameObject.Rect!.Size.X / 2);
        _boardOrder.Anchored(Anchor.Center, side * half);
        IconCompleted.Anchored(Anchor.Center, side * (TickInset - half));
    }

    public override void SetAsFree() => SetLook(isFree: true);

    private void SetLook(bool isFree)
    {
        _buttonClaim.GetComponent<ISetButtonIconText>()!.IconButton!.SetActive(!isFree);
        _buttonClaim.GetComponent<IButtonProperties>()!.SetColor(isFree ? ColorType.Green : ColorType.Blue);
    }

    public void Claim()
    {
        if (_isClaimed || !CanClaim)
            return;
        CanClaim = false;
        _onClaim?.Invoke(_orderNumber - 1);
    }

    public override void SetClaimed(Callback? callback)
    {
        _isClaimed = true;
        _buttonClaim.GiveWayTo(IconCompleted, callback);
    }
}
