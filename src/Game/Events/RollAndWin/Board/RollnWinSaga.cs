using System;
using System.Collections.Generic;
using System.Numerics;
using Engine;
using Nimbril.Actions;
using Pellwright;

namespace Nimbril;

/// <summary>The dice board. It shows what <see cref="RollAndWinEvent"/> has booked, one step after the other.</summary>
public sealed partial class RollnWinSaga : GetComponentHelper, IRollnWinSaga, IChallenge, IExhibit
{
    private const float ShadowAlpha = 0.5f;
    private const float ShadowDuration = 0.2f;
    private const float AfterDrop = 0.5f;
    private const float AfterTokenDrop = 0.2f;

    private List<RollAndWinItem> _itemDatas = [];
    private bool _offerShowed;

    /// <summary>The first roll has been made, and how all goes on is still to be explained.</summary>
    private bool _finishTutorial;

    /// <summary>Which of the items is hidden below the token; -1 for none.</summary>
    private int _cellIndexReward = -1;

    public Type PoolType => typeof(IRollnWinSaga);

    /// <summary>Holds the die and the strip of the stages. Null while the board is shown by itself.</summary>
    internal IPopupRollnWin? Popup { get; set; }

    private static int Stage => GamePrefs.RollAndWinCurrentStage;

    private ISetRollnWinStage? Strip => Popup?.GetComponent<ISetRollnWinStage>();

    /// <summary>The same board serves one edition after the other, so all that it shows is read anew.</summary>
    public void OnShowSaga()
    {
        if (_castle is null)
            Build();
        gameObject.SetActive(true);
        _castle!.Idle(GamePrefs.WonRollAndWin ? Castle.Crowned : Stage);
        Strip?.OnSetStage(Stage, RollAndWinConfig.GetLapCount(Stage), RollAndWinAssetBundle.StageIcon(Stage));
        Strip?.OnSetStageRewards(RollAndWinConfig.GetRewards(Stage));
        _jumpAvatar.SetAvatarPosition(GamePrefs.RollAndWinCurrentCell);
        TurnToken(GamePrefs.RollAndWinCurrentCell);
        _token.SetActive(false);
        LayOutItems();
    }

    public void OnShowCompleted() => CheckExchange(() => DropItems(DropToken));

    public void OnHideSaga() => gameObject.SetActive(false);

    /// <summary>The home screen ends the event. Until the player goes there he may use up his dice.</summary>
    public void OnEndCountdow() { }

    public void Exhibit() => RollAndWinEvent.LoadBundles(_ => OnShowSaga());

    private void LayOutItems()
    {
        ShowLap(Stage, GamePrefs.RollAndWinCurrentLap);
        (_itemDatas, _cellIndexReward) = (RollAndWinConfig.GetItems(Stage), -1);
        _items.InitItems(_itemDatas, (item, index) =>
        {
            var (type, amount) = (_itemDatas[index].ItemType, _itemDatas[index].Amount);
            item.GetComponent<ISetIconText>()!.SetIconText(ItemReward.GetIcon(type, amount), GetAmountText(type, amount));
        });
    }

    /// <summary>Minutes of lives take their short form, as a cell has little room.</summary>
    private static string GetAmountText(ItemType type, int amount)
        => type == ItemType.UnlimitedLive ? ItemReward.GetAmountText(ItemType.Live, -amount) : ItemReward.GetAmountText(type, amount);

    private void ShowLap(int stage, int lap)
    {
        var isMaster = stage > RollAndWinConfig.MaxStage;
        _lapLabel.SetActive(!isMaster);
        _textLap.transform.LocalPosition = _textLap.transform.LocalPosition with { X = isMaster ? 0 : LapTextX };
        _textLap.Text = isMaster
            ? TextManager.GetText(TextID.Master)
            : string.Format(Configs.FORMAT_COUNT_CHEST_STAR, lap, RollAndWinConfig.GetLapCount(stage));
    }

    private void DropItems(Callback then)
    {
        var done = UserInput.HoldUntil(this, then);
        _items.DropItems(() => this.DelayCallFunc(AfterDrop, done));
    }

    private void HideItemUnderToken()
    {
        _cellIndexReward = _itemDatas.FindIndex(static item => item.CellId == GamePrefs.RollAndWinCurrentCell);
        if (_cellIndexReward >= 0)
            _items.HideItem(_cellIndexReward);
    }

    private void DropToken()
    {
        HideItemUnderToken();
        _token.GetComponent<IDropItem>()!.DropItem();
        this.DelayCallFunc(AfterTokenDrop, UserInput.HoldUntil(this, Begin));
    }

    private void Begin()
    {
        // Shown by itself, as in the gallery, there is nothing to play.
        if (!GamePrefs.DuringRollAndWin)
            return;
        if (GamePrefs.RollAndWinStarted)
        {
            // Laps can be done without a roll: by a cloud save, or by a tuning that asks for fewer.
            CheckStage(RollAndWinEvent.TryFinishStage());
            return;
        }
        AnalyticsManager.LogStartRollAndWin();
        GamePrefs.RollAndWinStarted = true;
        PanelHelper.ShowReward(ItemType.Dice, RollAndWinEvent.StartDice, EndMove);
    }

    private static void CheckExchange(Callback then)
    {
        if (RollAndWinEvent.ExchangePoints(broadcast: false) is > 0 and var count)
            CollectItemRewards.Fly(new ItemData(ItemType.Dice, count), Vector3.Zero, then);
        else
            then();
    }

    private void EndMove()
    {
        if (GamePrefs.RollAndWinDices < 1)
            SellDice();
        else
            MakeRollable();
    }

    private void MakeRollable()
    {
        if (!GamePrefs.RollAndWinPlayedTutorial)
        {
            if (GamePrefs.RollAndWinDices < 1)
                GamePrefs.RollAndWinDices = Configs.DiceUnlockAmount;
            PanelHelper.GetInstance<IPopupRollnWinTutorial>()!.SetRollable(StartRoll, () =>
            {
                GamePrefs.RollAndWinPlayedTutorial = true;
                MakeRollable();
            });
            return;
        }
        Popup?.SetRollable(StartRoll);
        Log.Info("Dice board ready");
        if (!_finishTutorial)
            return;
        _finishTutorial = false;
        PopupRollnWin.ShowHowToPlay(() =>
        {
            if (Interruption.HasRoom)
                ShowOffer(null);
        });
    }

    private void StartRoll()
    {
        if (GamePrefs.RollAndWinDices < 1)
        {
            SellDice();
            return;
        }
        _finishTutorial |= GamePrefs.RollCount == 0;
        var move = RollAndWinEvent.Roll();
        Popup!.OnRoll(move.Face, UserInput.HoldUntil(this, () => Move(move)));
    }

    private void Move(DiceMove move)
    {
        if (_cellIndexReward >= 0)
            _items.DropItem(_cellIndexReward);
        var then = UserInput.HoldUntil(this, () => ShowPrize(move));
        _jumpAvatar.OnJumpTo(move.Face, cell => Land(move, cell), _ => then());
    }

    private void Land(DiceMove move, int cell)
    {
        SoundManager.PlaySound(SoundFactory.ClickButtonLevel);
        TurnToken(cell);
        if (cell > 0 || move.Stage > RollAndWinConfig.MaxStage)
            return;
        ShowLap(move.Stage, move.Lap + 1);
        _lapSign.Play(PopupClips.Bounce);
        SoundManager.PlaySound(SoundFactory.Spin_CollectReward);
    }

    /// <summary>Half way round it drives back.</summary>
    private void TurnToken(int cell) => _token.transform.LocalScale = new Vector3(cell < RollAndWinConfig.CellCount / 2 ? 1 : -1, 1, 1);

    private void ShowPrize(DiceMove move)
    {
        HideItemUnderToken();
        if (move.Prize is { } prize)
            PanelHelper.ShowReward2([prize.ToItemData], () => CheckExchange(() => CheckStage(move.StageRewards)));
        else
            CheckStage(move.StageRewards);
    }

    /// <param name="rewards">Of the stage that has just been finished, if one has.</param>
    private void CheckStage(List<ItemData>? rewards)
    {
        if (rewards is null)
        {
            EndMove();
            return;
        }
        _castle!.Grow(Stage, UserInput.HoldUntil(this, ()
            => Celebrate(() => PanelHelper.ShowReward2(rewards, () => CheckExchange(() => ShowOffer(BeginStage))))));
    }

    /// <summary>The prizes of the last stage stay on the board.</summary>
    private void Celebrate(Callback then)
    {
        SoundManager.PlaySound(SoundFactory.FireworkStart);
        PoolHelper.GetFreeObject<EffectFirework>(PoolManager.instance._ParentPopup);
        _shadow.FadeTo(ShadowAlpha, ShadowDuration);
        DropItems(GamePrefs.WonRollAndWin ? then : () => _items.HideItemRewards(UserInput.HoldUntil(this, then)));
    }

    private void BeginStage()
    {
        if (GamePrefs.WonRollAndWin)
        {
            Strip?.OnSetWonRollnWin();
            ShowLap(Stage, 0);
            _shadow.FadeTo(0, ShadowDuration);
            _castle!.Crown();
            HideItemUnderToken();
            EndMove();
            return;
        }
        var layOut = UserInput.HoldUntil(this, LayOutStage);
        Strip!.OnNextStage(Stage, RollAndWinConfig.GetLapCount(Stage), RollAndWinAssetBundle.StageIcon(Stage), () =>
        {
            Strip.OnSetStageRewards(RollAndWinConfig.GetRewards(Stage));
            _shadow.FadeTo(0, ShadowDuration, layOut);
        });
    }

    private void LayOutStage()
    {
        LayOutItems();
        DropItems(() =>
        {
            HideItemUnderToken();
            EndMove();
        });
    }

    private void SellDice()
    {
        if (GamePrefs.RollAndWinOver)
        {
            PanelHelper.ShowNoticeMessage(TextID.Ended);
            MakeRollable();
            return;
        }
        PathTypeIDWrap.FullPathIDType = PathTypeIDWrap._menuBuyRollnWinDice;
        PanelHelper.ShowPopupBuyItemByCoin(BuyItemData.Dice, OnDiceBought, () => ShowOffer(MakeRollable),
            static () => ShopLogEvent.SetData(ShopLocationType.RollAndWin, ShopFromType.BuyDice));
    }

    private void OnDiceBought(ItemData dice)
    {
        AnalyticsManager.LogBuyDice();
        AnalyticsManager.LogBuyItemMenu(dice);
        StartRoll();
    }

    /// <summary>Once a visit, while there is something left to buy.</summary>
    private void ShowOffer(Callback? then)
    {
        if (_offerShowed || !RollAndWinEvent.HasOffer)
        {
            then?.Invoke();
            return;
        }
        _offerShowed = true;
        Invitation.Offer<IRollnWinOffer>(GamePrefs.RollAndWinSaveData.Id, ShopLocationType.RollAndWin, then);
    }
}
