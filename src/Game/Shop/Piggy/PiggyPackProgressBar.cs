using Engine;
using Pellwright;

namespace Nimbril;

/// <summary>How full the piggy bank is, with the two rewards on the way.</summary>
public sealed class PiggyPackProgressBar : SetActivableObject
{
    private const float FullWidth = 460;
    private const float Speed = 10;
    private const float Near = 0.5f;

    private FillBar _progressBar = null!;
    private GameObject _markHalfObject = null!;
    private PiggyRewards[] _piggyRewards = [];
    private Callback? _onComplete;
    private float _width;
    private float _nextWidth;
    private bool _isDirty;

    public PiggyPackProgressBar Build()
    {
        gameObject.Image("ui/bar-track").Sized(FullWidth, 42);
        _progressBar = gameObject.RectChild("Fill").Image("ui/bar-fill").AddComponent<FillBar>();
        _markHalfObject = gameObject.RectChild("Mark").Image(Color.White).Sized(6, 30)
            .Anchored(Anchor.Center, GetWidth(Configs.HalfFullPiggyPack) - FullWidth / 2);
        _piggyRewards = [AddMilestone(Configs.HalfFullPiggyPack), AddMilestone(Configs.FullPiggyPack)];
        return this;
    }

    private PiggyRewards AddMilestone(int coins)
    {
        var place = gameObject.RectChild($"Milestone{coins}").Sized(84, 84).Anchored(Anchor.Center, GetWidth(coins) - FullWidth / 2, 68);
        place.RectChild("Coins").Sized(84, 34).Anchored(Anchor.Center, 0, -110).Text($"{coins}", 27, PopupBuilding.Ink);
        return place.AddComponent<PiggyRewards>().Build();
    }

    public void SetMilestoneCoin(int currentPiggyCoin)
    {
        _isDirty = false;
        SetWidth(GetWidth(currentPiggyCoin));
        _markHalfObject.SetActive(currentPiggyCoin < Configs.HalfFullPiggyPack);
        for (var i = 0; i < _piggyRewards.Length; i++)
            _piggyRewards[i].SetData(i);
    }

    public void ShowProgress(int currentPiggyCoin, int addPiggyCoin, Callback? onComplete)
        => (_onComplete, _nextWidth, _isDirty) = (onComplete, float.Min(FullWidth, GetWidth(currentPiggyCoin + addPiggyCoin)), true);

    protected override void OnFrame()
    {
        if (!_isDirty)
            return;
        SetWidth(float.Lerp(_width, _nextWidth, float.Clamp(Clock.DeltaTime * Speed, 0, 1)));
        if (float.Abs(_nextWidth - _width) > Near)
            return;
        _isDirty = false;
        SetWidth(_nextWidth);
        _onComplete?.Invoke();
    }

    private static float GetWidth(int coins) => FullWidth * coins / Configs.FullPiggyPack;

    private void SetWidth(float width) => _progressBar.Amount = (_width = width) / FullWidth;
}

/// <summary>One reward on the bar, ticked once it is taken.</summary>
public sealed class PiggyRewards : Component
{
    private ItemReward _itemReward = null!;
    private GameObject _iconRewardClaimed = null!;
    private int _indexReward;

    internal PiggyRewards Build()
    {
        _itemReward = gameObject.RectChild("Item").RewardItem(84);
        _iconRewardClaimed = gameObject.RectChild("Claimed").Image("ui/badge-tick").Sized(44, 44).Anchored(Anchor.TopRight, 12, 8).Hidden();
        return this;
    }

    public void SetData(int index)
    {
        _indexReward = index;
        if (ReferenceStorage.GetPiggyRewardsData(index) is [var first, ..])
            _itemReward.SetData(first);
        _iconRewardClaimed.SetActive((index == 0 ? GamePrefs.ClaimedHalfPiggy : GamePrefs.ClaimedFullPiggy) == 1);
    }

    protected override void OnStarted() => Messenger.AddListener<int, bool>(EventID.ClaimedPiggyRewards, OnClaimed);

    protected override void OnRemoved() => Messenger.RemoveListener<int, bool>(EventID.ClaimedPiggyRewards, OnClaimed);

    private void OnClaimed(int index, bool isClaimed)
    {
        if (index == _indexReward)
            _iconRewardClaimed.SetActive(isClaimed);
    }
}
