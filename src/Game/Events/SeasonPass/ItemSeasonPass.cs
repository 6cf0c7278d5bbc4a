using Engine;
using Nimbril;

public interface IItemSeasonPass
{
    /// <summary>The stage has one reward.</summary>
    void SetData(ItemData itemData);

    /// <summary>The stage has several, in a gift box.</summary>
    void SetData(Callback<int> onViewReward);

    void SetData(int index, Callback<int> onSelect);

    /// <param name="isBought">The player holds the pass of its track.</param>
    void SetData(bool claimed, bool canClaim, bool isBought);

    void SetClaimed();

    void SetBought();

    void SetClaimable();
}

/// <summary>The reward of one track at one stage.</summary>
public sealed class ItemSeasonPass : Component, IItemSeasonPass
{
    public const float Width = 166;

    private ItemReward _reward = null!;
    private GameObject _giftBox = null!;
    private GameObject _lock = null!;
    private GameObject _completed = null!;
    private GameObject _claimButton = null!;
    private CanvasGroup _plate = null!;
    private Callback<int>? _onSelect;
    private Callback<int>? _onViewReward;
    private int _index;
    private bool _canClaim;
    private bool _claimed;
    private bool _isBought;

    public void Build(SeasonTrack track)
    {
        var plate = gameObject.Sized(Width, 136).RectChild("Plate").SeasonImage($"cell-{track.Look}").Stretched().Pressable(ClickItem);
        _plate = plate.AddComponent<CanvasGroup>();
        _reward = plate.RectChild("Reward").RewardItem(96);
        _reward.gameObject.Anchored(Anchor.Center, 0, 12);
        _giftBox = plate.RectChild("Gift").SeasonImage($"gift-{track.Look}").Sized(96, 96).Anchored(Anchor.Center, 0, 12)
            .Pressable(ClickViewReward);
        _lock = plate.RectChild("Lock").Image("icons/icon-lock").Sized(46, 46).Anchored(Anchor.TopRight, 6, 8);
        _completed = gameObject.RectChild("Completed").Image("ui/badge-tick").Sized(60, 60).Anchored(Anchor.BottomRight, 4, -4);
        _claimButton = gameObject.Button("ClaimButton", ColorType.Green, TextID.Text_Button_Claim, ClickItem, 26).Sized(Width, 52)
            .Anchored(Anchor.Bottom, 0, -20);
    }

    public void SetData(ItemData itemData)
    {
        _reward.SetData(itemData);
        _giftBox.SetActive(false);
    }

    public void SetData(Callback<int> onViewReward)
    {
        _onViewReward = onViewReward;
        _giftBox.SetActive(true);
        _reward.SetActive(false);
    }

    public void SetData(int index, Callback<int> onSelect) => (_index, _onSelect) = (index, onSelect);

    public void SetData(bool claimed, bool canClaim, bool isBought)
    {
        (_claimed, _canClaim, _isBought) = (claimed, canClaim, isBought);
        (_plate.BlocksRaycasts, _plate.Alpha) = (!claimed, claimed ? 0.55f : 1);
        _completed.SetActive(claimed && isBought);
        _claimButton.Scaled(1).SetActive(canClaim && isBought);
        _lock.SetActive(!isBought);
    }

    public void SetClaimed() => SetData(claimed: true, canClaim: false, isBought: true);

    public void SetBought()
    {
        _isBought = true;
        _lock.SetActive(false);
        if (_canClaim)
            _claimButton.PopIn();
    }

    public void SetClaimable()
    {
        if (_canClaim || _claimed)
            return;
        _canClaim = true;
        if (_isBought)
            _claimButton.PopIn();
    }

    public void ClickItem()
    {
        if (!_claimed)
            _onSelect?.Invoke(_index);
    }

    public void ClickViewReward()
    {
        _onViewReward?.Invoke(_index);
        if (!_isBought)
            _onSelect?.Invoke(_index);
    }
}
