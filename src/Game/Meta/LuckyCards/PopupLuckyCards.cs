using System.Collections.Generic;
using System.Linq;
using Engine;
using Nimbril;
using Nimbril.Actions;
using Pellwright;

public interface ILuckyCard : IChancePopup;

/// <summary>Nine prizes lie face up. The player pays, they are turned and shuffled, and he picks one.</summary>
[Popup(typeof(ILuckyCard))]
public sealed class PopupLuckyCards : ChancePopup, ILuckyCard
{
    private const int Columns = 3;
    private const float Gap = 12;
    private const float TimeDelay = 0.15f;
    private const float MoveTime = 0.1f;
    private const float DelayShuffle = 0.45f;

    private readonly List<ItemCard> _itemDailies = [];
    private CardData[] _rewardDatas = [];
    private GameObject _textPickCard = null!;
    private TimeCountdown2 _timeCooldown = null!;

    /// <summary>From the payment until the reward shows.</summary>
    private LuckyCardPick? _pick;

    private static bool IsFirstTime => !GamePrefs.FirstDrawLuckyCard;

    protected override void Build(GameObject popup)
    {
        var panel = popup.Panel(644, 930);
        panel.Ribbon(TextID.Title_Lucky_Cards, margin: 70);
        panel.CloseButton();
        var table = panel.RectChild("Table").Image("prizes/card-table").Sized(580, 672).Anchored(Anchor.Top, 0, -86);
        for (var i = 0; i < LuckyCardsData.CardCount; i++)
        {
            var card = table.RectChild($"Card{i}").AddComponent<ItemCard>();
            card.Build();
            card.gameObject.Anchored(Anchor.Center, (i % Columns - 1) * (ItemCard.Width + Gap),
                (1 - i / Columns) * (ItemCard.Height + Gap));
            _itemDailies.Add(card);
        }
        BuildButtons(panel, TextID.Text_Next_Free_LuckyCard, TextID.Text_Pick_LuckyCard, Configs.PickCardCostCoin, SelectCardPaid);
        _timeCooldown = Cooldown.AddComponent<TimeCountdown2>();
        (_timeCooldown.TextCooldown, _timeCooldown.OnFinish) = (TextCooldown, CheckFreePick);
        _textPickCard = panel.RectChild("Prompt").Sized(540, 80).Anchored(Anchor.Bottom, 0, 62)
            .Text(TextID.Text_Pick_Card, 48, ColorType.Non).Hidden();
    }

    protected override void OnStarted()
    {
        _rewardDatas = Configs.GetLuckyCardsDatas()!;
        for (var i = 0; i < _itemDailies.Count; i++)
            _itemDailies[i].SetData(_rewardDatas[i], i, OnClaimReward);
        InTurn(static card => card.PlayAnimCard(isOpen: true));
    }

    public override void OnOpenPopup()
    {
        PathTypeIDWrap.LuckyWheel();
        Buttons.Scaled(1).StopAllActions();
        CheckFreePick();
        InTurn(static card => card.ShowShadow(false));
        SetActiveButtonClose(isActive: true, canClose: !IsBusy);
    }

    private void CheckFreePick()
    {
        var hasVideo = GamePrefs.HasVideoLuckyCard(out var nextTime);
        ShowFreeButton(hasVideo || IsFirstTime, IsFirstTime);
        ButtonCoin.SetActive(!IsFirstTime);
        _timeCooldown.FinishTime = hasVideo ? null : nextTime;
    }

    protected override void PlayForFree() => SelectCardFree();

    public void SelectCardFree()
    {
        if (IsBusy)
            return;
        if (IsFirstTime)
            SetCanPickCard(LuckyCardSpinType.Free);
        else if (GamePrefs.HasVideoLuckyCard())
            WatchVideo("LuckyCards", OnAdsComplete);
    }

    private void OnAdsComplete()
    {
        AnalyticsManager.LogShowRewardedVideo(RewardedVideoFromType.LuckyCards);
        GamePrefs.NextVideoLuckyCard();
        SetCanPickCard(LuckyCardSpinType.Video);
    }

    public void SelectCardPaid()
    {
        if (IsBusy)
            return;
        if (GamePrefs.Coins < Configs.PickCardCostCoin)
        {
            PanelHelper.ShowNoticeMessage(TextID.Message_Not_Enough_Coins);
            ShopLogEvent.SetData(ShopLocationType.MainMenu, ShopFromType.LuckyCard);
            StepAside(OnOpenPopupShop);
            return;
        }
        GamePrefs.Coins -= Configs.PickCardCostCoin;
        SetCanPickCard(LuckyCardSpinType.Coin);
    }

    private void SetCanPickCard(LuckyCardSpinType spinType)
    {
        _pick = LuckyCardPick.Book(_rewardDatas, spinType);
        if (!this.Exists())
            return;
        IsBusy = true;
        SetActiveButtonClose(isActive: false, canClose: false);
        Buttons.ScaleTo(0, TimeDelay);
        _textPickCard.Scaled(0).SetActive(true);
        _textPickCard.ScaleTo(1, TimeDelay);
        StartRoutine(Deal());
    }

    private IEnumerator<Pause> Deal()
    {
        var middle = _itemDailies[_itemDailies.Count / 2];
        yield return InTurn(static card => card.PlayAnimCard(isOpen: false));
        yield return InTurn(card => Move(card, middle, TimeDelay));
        yield return Pause.Seconds(DelayShuffle);
        yield return InTurn(card => Move(card, card, MoveTime));
        yield return Pause.Seconds(DelayShuffle);
        _itemDailies.ForEach(static card => card.SetCanPick(true));
        Log.Info("Cards dealt");

        void Move(ItemCard card, ItemCard place, float duration)
        {
            if (ReferenceEquals(card, middle))
                return;
            card.GroupCard.LocalMoveTo(place.transform.LocalPosition - card.transform.LocalPosition, duration);
            SoundManager.PlaySound(SoundFactory.ShowPopup);
        }
    }

    private void OnClaimReward(int position)
    {
        _textPickCard.SetActive(false);
        var others = Enumerable.Range(0, _rewardDatas.Length).Where(card => card != _pick!.Card).OrderBy(static _ => Chance.Effects.Value)
            .ToList();
        others.Insert(position, _pick!.Card);
        for (var i = 0; i < _itemDailies.Count; i++)
        {
            _itemDailies[i].SetCanPick(false);
            _itemDailies[i].SetDataSelect(_rewardDatas[others[i]]);
        }
        StartRoutine(Reveal(_itemDailies[position]));
    }

    private IEnumerator<Pause> Reveal(ItemCard picked)
    {
        yield return Pause.Seconds(1);
        InTurn(card =>
        {
            if (ReferenceEquals(card, picked))
                return;
            card.PlayAnimCard(isOpen: true);
            card.ShowShadow(true);
        });
        yield return Pause.Seconds(2);
        StepAside(() =>
        {
            picked.PutBack();
            ShowRewards();
        });
    }

    private void ShowRewards()
    {
        var (pick, isDoubled) = (_pick!, false);
        _pick = null;
        var popup = PanelHelper.ShowReward2(pick.Rewards, () =>
        {
            pick.LogItems(isDoubled);
            Reopen();
        });
        if (RemoteConfig.VideoX2LuckyCardEnabled)
            popup?.OnShowWatchAds(RewardedVideoFromType.X2LuckyCard, isWatched => isDoubled |= isWatched);
    }

    /// <summary>Card by card, faster and faster.</summary>
    private Pause InTurn(Callback<ItemCard> step)
    {
        var loop = DelayCallFuncLoop.Create(TimeDelay, 0.9f, 0.01f, _itemDailies.Count, index => step(_itemDailies[index]));
        this.PlayAction(loop);
        return Pause.Seconds(loop.Duration);
    }
}
