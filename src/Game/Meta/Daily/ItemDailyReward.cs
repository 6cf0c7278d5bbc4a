using Engine;
using Nimbril;
using Pellwright;

/// <summary>A wide day, with a claim button of its own.</summary>
public sealed class ItemDailyReward : ItemDailyReward2
{
    private const float ButtonWidth = 230;

    private GameObject _buttonClaim = null!;
    private Callback<int>? _onClaim;
    private int _orderNumber;
    private bool _isClaimed;

    public override void Build()
    {
        base.Build();
        _buttonClaim = gameObject.Button("DayButton", ColorType.Blue, TextID.Text_Button_Claim, Claim, 30, "icons/icon-video")
            .Sized(ButtonWidth, 88).Anchored(Anchor.Right, -24, -22);
    }

    public override void SetData(BaseRewardData data, int order, bool isClaim, bool isToday, Callback<int>? onClaim)
    {
        base.SetData(data, order, isClaim, isToday, onClaim);
        (_onClaim, _orderNumber, _isClaimed) = (onClaim, order, isClaim);
        var hasButton = isToday && !isClaim;
        _buttonClaim.Scaled(1).SetActive(hasButton);
        Content.Stretched(top: 50, right: hasButton ? ButtonWidth : 0, bottom: 10);
        SetLook(isFree: false);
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
