using Engine;
using Nimbril;
using Pellwright;

/// <summary>A step of the starter track: locked, filling with stars, ready, or claimed.</summary>
public sealed class ItemStarterReward : SetActivableObject
{
    private const float Width = 470;

    private GameObject _order = null!;
    private GameObject _textOrder = null!;
    private GameObject _progress = null!;
    private GameObject _textProgress = null!;
    private GameObject _buttonClaim = null!;
    private GameObject _iconLock = null!;
    private GameObject _iconComplete = null!;
    private FillBar _progressBar = null!;
    private ItemReward _reward = null!;
    private Callback<int>? _onClaim;
    private int _orderNumber;
    private bool _isClaimed;

    public bool CanClaim { get; set; } = true;

    public void Build()
    {
        gameObject.Image("ui/panel-inset").Sized(Width, 92);
        _order = gameObject.RectChild("Order").Image("ui/badge").Sized(56, 56);
        _textOrder = _order.RectChild("Number").Stretched(bottom: 4).Number(30, ColorType.Red);
        _reward = gameObject.RectChild("Reward").RewardItem(84);
        _reward.gameObject.Anchored(Anchor.Center, -130);
        _progress = gameObject.RectChild("Progress").Image("ui/bar-track").Sized(230, 38).Anchored(Anchor.Center, 66);
        _progressBar = _progress.RectChild("Fill").Image("ui/bar-fill").AddComponent<FillBar>();
        _textProgress = _progress.RectChild("Stars").Stretched(bottom: 2).Number(24, ColorType.Non);
        _buttonClaim = gameObject.Button("ClaimButton", ColorType.Green, TextID.Text_Button_Claim, Claim, 30).Sized(230, 78)
            .Anchored(Anchor.Center, 66);
        _iconLock = gameObject.RectChild("Lock").Image("icons/icon-lock").Sized(56, 56);
        _iconComplete = gameObject.RectChild("Claimed").Image("ui/badge-tick").Sized(56, 56);
    }

    /// <param name="order">From 1.</param>
    /// <param name="stars">What the steps before have left over.</param>
    public void SetData(StarterRewardData data, int order, int stars, bool isUnlocked, bool isComplete,
        bool isClaimed, Callback<int> onClaim)
    {
        (_orderNumber, _isClaimed, _onClaim) = (order, isClaimed, onClaim);
        var shown = isComplete ? data.numberRequire : stars;
        var isProgressing = isUnlocked && !isComplete;
        var side = order % 2 == 1 ? Width / 2 : -Width / 2;
        gameObject.GetComponent<Image>()!.Sprite = UIFactory.GetBoardItemStartReward(isProgressing);
        _order.GetComponent<Image>()!.Sprite = UIFactory.GetBoardOrderItemStartRewards(isProgressing);
        PanelHelper.SetText(_textOrder, $"{order}");
        PanelHelper.SetText(_textProgress, $"{shown}/{data.numberRequire}");
        _reward.SetData(data.itemType, data.numberReward);
        _progressBar.Amount = shown < data.numberRequire ? (float)shown / data.numberRequire : 1;
        _order.Anchored(Anchor.Center, side);
        _progress.SetActive(isProgressing);
        _buttonClaim.Scaled(1).SetActive(isComplete && !isClaimed);
        _iconLock.Anchored(Anchor.Center, -side).SetActive(!isUnlocked);
        _iconComplete.Anchored(Anchor.Center, -side).SetActive(isComplete && isClaimed);
    }

    public void Claim()
    {
        if (!CanClaim || _isClaimed)
            return;
        _isClaimed = true;
        _onClaim?.Invoke(_orderNumber - 1);
    }

    public void SetClaimed(Callback? callback) => _buttonClaim.GiveWayTo(_iconComplete, callback);
}
