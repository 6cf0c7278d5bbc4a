using System;
using System.Collections.Generic;
using Engine;
using Nimbril;
using Pellwright;

public interface IWin : IPopup
{
    /// <param name="reward">Coins.</param>
    /// <param name="onNext">Called for the next level.</param>
    /// <param name="onClose">Called when the player leaves instead.</param>
    void OnShow(int starCount, int scores, int reward, bool isHard, bool isShowStars, bool isShowScores,
        Callback? onNext, Callback? onClose);

    /// <summary>What the level gives beside coins. All its rewards have to be known before the coins are offered twice.</summary>
    void ShowItem(ItemData item);
}

/// <summary>The level is won: stars stamp in, the score counts up, the reward follows.</summary>
[Popup(typeof(IWin))]
public sealed partial class Win : BasePopupHasButton, IWin
{
    private const float CountingTime = 1;
    private const float StarPause = 0.26f;
    private const int CoinChinks = 5;

    /// <summary>The coins jump over the score, which has just come to its end.</summary>
    private const float RewardPause = 0.4f;

    private int _starCount;
    private int _scores;
    private bool _isCounted;
    private Callback? _onNext;

    protected override AudioClip? OpenPopupSound => SoundFactory.GetSoundByID(SoundID.PanelWin);

    public void OnShow(int starCount, int scores, int reward, bool isHard, bool isShowStars, bool isShowScores,
        Callback? onNext, Callback? onClose)
    {
        (_starCount, _scores, _onNext) = (Math.Clamp(starCount, 0, _stars.Length), scores, onNext);
        SetHard(isHard);
        foreach (var star in _stars)
            star.gameObject.SetActive(isShowStars);
        _scoreBoard.SetActive(isShowScores);
        _rewardBoard.SetActive(reward > 0);
        SetText(_rewardText, PanelHelper.FormatNumberReward(reward));
        OpenPopup(onClose);
    }

    public void ShowItem(ItemData item)
    {
        SetText(_itemText, ItemReward.GetAmountText(item.itemType, item.number));
        _itemBoard.transform.GetChild(0).GetChild(0).GetComponent<Image>()!.Sprite = ItemReward.GetIcon(item.itemType, item.number);
        _itemBoard.SetActive(true);
        foreach (var board in (GameObject[])[_rewardBoard, _eventBoard, _itemBoard])
            SetWidth(board, _eventBoard.ActiveSelf ? NarrowRewardWidth : RewardWidth);
    }

    /// <summary>The score already counts while the sheet comes in: a 0 that stands there looks like the result.</summary>
    public override void OnOpenPopup()
    {
        foreach (var star in _stars)
            star.Play(WinStar.Empty);
        _isCounted = false;
        StartRoutine(CountScore());
    }

    public override void OnOpenComplete() => StartRoutine(Celebrate());

    /// <summary>The next win may bring no points, and must not show the rest of this one's effects.</summary>
    public override void OnCloseComplete()
    {
        // The points stay while it only makes room for a video.
        if (!GetComponent<IPopupBehaviour>()!.IsOpened)
        {
            _eventBoard.SetActive(false);
            _itemBoard.SetActive(false);
        }
        foreach (var effect in GetComponentsInChildren<AutoDestroyParticleSystem>(includeInactive: true))
            effect.gameObject.Destroy();
    }

    private IEnumerator<Pause> Celebrate()
    {
        for (var i = 0; i < _starCount; i++)
        {
            _stars[i].Play(WinStar.Stamp);
            PlaySound(SoundFactory.GetWinStar(i));
            _stars[i].transform.Celebrate(EffectFactory.Instance?.ScoreStar);
            yield return Pause.Seconds(StarPause);
        }
        if (_starCount == _stars.Length)
            transform.Celebrate(EffectFactory.Instance?.ConfettiCannons);
        yield return Pause.Until(() => _isCounted);
        PlaySound(SoundFactory.GetSoundByID(SoundID.Score));
        _scoreBoard.GetComponent<Animator>()!.Play(PopupClips.Bounce);
        foreach (var board in (GameObject[])[_rewardBoard, _eventBoard, _itemBoard])
        {
            if (!board.ActiveSelf)
                continue;
            yield return Pause.Seconds(RewardPause);
            PlaySound(SoundFactory.CollectItemReward);
            board.GetComponent<Animator>()!.Play(PopupClips.Bounce);
            if (board == _rewardBoard)
                StartRoutine(RainCoins());
        }
    }

    private IEnumerator<Pause> CountScore()
    {
        for (var time = Clock.DeltaTime; time < CountingTime; time += Clock.DeltaTime)
        {
            SetText(_scoreText, ((int)(_scores * Easers.QuadOut(time / CountingTime))).ToScoresString());
            yield return Pause.NextFrame;
        }
        SetText(_scoreText, _scores.ToScoresString());
        _isCounted = true;
    }

    private IEnumerator<Pause> RainCoins()
    {
        _rewardText.transform.Celebrate(EffectFactory.Instance?.CoinFountain);
        for (var i = 0; i < CoinChinks; i++)
        {
            yield return Pause.Seconds(0.09f);
            PlaySound(SoundFactory.CollectItemReward);
        }
    }

    public override void OnClickButton()
    {
        PlaySound(SoundFactory.NextLevel);
        Answer(_onNext);
    }

    public override void Exhibit()
    {
        OnShow(3, 48200, 50, isHard: false, isShowStars: true, isShowScores: true, null, null);
        GetComponent<ISetEventPoint>()!.OnSetPoint(24, null);
        ShowItem(new ItemData(ItemType.Joker, 1));
        GetComponent<DoubleCoinsOffer>()!.Offer(50);
    }
}
