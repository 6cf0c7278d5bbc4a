using Engine;
using Nimbril;

public interface IAddMoveVideo
{
    /// <summary>Adds a video to the offer that was just opened. Who asks for it while none is ready is told why.</summary>
    /// <param name="onWatchAds">Called with the new moves.</param>
    void OfferVideo(Callback<int>? onWatchAds);
}

/// <summary>No moves left: sells some.</summary>
public abstract class BaseAddMove : BaseUseCoin, IAddMoveVideo
{
    private PopupAddMoveSkin _skin = null!;
    private GameObject _oldPrice = null!;
    private GameObject _message = null!;
    private TextID _firstMessage;
    private Image _goalIcon = null!;
    private GameObject _goalCount = null!;
    private Callback<int>? _onKeepPlaying;

    /// <summary>How many the player buys.</summary>
    protected int Moves { get; set; } = Configs.NoMoreMovesAddMoves;

    /// <summary>Names the video for the analytics.</summary>
    protected virtual string VideoPlacement => "Add3Moves";

    protected override AudioClip? OpenPopupSound => SoundFactory.GetSoundByID(SoundID.PanelAddMoves);

    protected override (ShopFromType From, int Stock) ShopReason => (ShopFromType.AddMoves, 0);

    protected GameObject BuildSheet(GameObject popup, TextID message)
    {
        popup.With<ShowCurrentCoinHandler>();
        var panel = popup.Panel(590, 590);
        panel.Ribbon(TextID.Title_No_More_Moves);
        panel.CloseButton();
        panel.Warden(CharacterAnimation.Normal);
        // The goal counter is hidden behind the coins and the warden, just when the player must know how near he is.
        var goal = panel.RectChild("Goal").Image("ui/panel-inset").Sized(164, 88).Anchored(Anchor.TopLeft, 39, -76);
        _goalIcon = goal.RectChild("Icon").Image(Color.White).Sized(70, 70).Anchored(Anchor.Left, 10, 0).GetComponent<Image>()!;
        _goalIcon.PreservesAspect = true;
        _goalCount = goal.RectChild("Number").Sized(74, 60).Anchored(Anchor.Right, -8, 0)
            .Text("", 44, UIFactory.GetTextMeshMaterial(ColorType.Non));
        _message = panel.RectChild("Message").Sized(336, 88).Anchored(Anchor.TopRight, -34, -76)
            .Text("", 28, PopupBuilding.Ink, Anchor.Left);
        _firstMessage = message;
        panel.VideoButton().GetComponent<ISetCostIcon>()!
            .OnSetIcon(Resources.Load<Sprite>("icons/icon-add-moves"), Configs.NoMoreMovesVideoAddMoves, Configs.FORMAT_AMOUNT_REWARD);
        // Any higher, and the warden's cap would be behind the coins.
        GetComponent<SetContentPopupBuyItem>()!.ContentPositionYHasVideo = 0;
        SetItemInstanceOffer.AddTo(panel, PathTypeIDWrap.InstanceAddMovesPath, lift: 250);
        _skin = popup.AddComponent<PopupAddMoveSkin>();
        _skin.Board = panel.transform.GetChildBFS(PopupBuilding.SheetName, includeInactive: true)!.gameObject;
        _skin.Description = _message.GetComponent<UiText>()!;
        _skin.Boards.Add(goal);
        return panel;
    }

    protected GameObject AddPackOfMoves(GameObject panel, int moves)
    {
        var pack = panel.AddPack("icons/icon-add-moves", PanelHelper.FormatNumberReward(moves));
        _skin.Boards.Add(pack);
        return pack;
    }

    /// <summary>One pack, its price, and the one that is struck out.</summary>
    protected void BuildPack(GameObject panel)
    {
        AddPackOfMoves(panel, Moves).Anchored(Anchor.Top, 0, -178);
        panel.Button("KeepPlayingButton", ColorType.Green, TextID.Text_Button_Play_On, OnClickButton, 46).WithPrice()
            .Sized(450, 120).Anchored(Anchor.Top, 0, -426);
        _oldPrice = panel.RectChild("OldPrice").Sized(110, 46).Anchored(Anchor.Top, 125, -376).Text("", 38, PopupBuilding.Ink);
        _oldPrice.RectChild("Line").Image(Color.Parse("#f4473f")).Sized(84, 6).Turned(-12);
    }

    public void OnShow(int boughtCount, Callback<int>? onKeepPlaying, Callback? onClose, bool hardLevel)
    {
        _onKeepPlaying = onKeepPlaying;
        PathTypeIDWrap.InGameBuyMoreMove();
        _skin.ChangeSkin(hardLevel);
        // The adventure shares the popups of the rush.
        var firstMessage = MainGame.LevelType == LevelType.Adventure ? TextID.Message_Add_Moves : _firstMessage;
        SetText(_message, boughtCount > 0 ? TextID.Message_Add_Moves_Again : firstMessage);
        ShowGoal(TargetController.Instance.OrNull());
        Price = Configs.GetNoMoreMovesCoins(boughtCount);
        ShowPrices(boughtCount);
        GetComponent<SetContentPopupBuyItem>()!.SetUpSize(hasVideo: false);
        ShowPopupUseCoin(onClose);
    }

    public void OfferVideo(Callback<int>? onWatchAds)
    {
        GetComponent<SetContentPopupBuyItem>()!.SetUpSize(hasVideo: true);
        PanelHelper.SetButtonRewardedVideoReady(gameObject,
            () => PlayCloseAnimationCallback(() => AdsManager.ShowRewardedAd(OnResult, VideoPlacement)));

        void OnResult(RewardedAdResult result)
        {
            if (!this.Exists())
                return;
            if (!result.IsRewarded())
            {
                PlayOpenAnimation();
                return;
            }
            AnalyticsManager.LogShowRewardedVideo(RewardedVideoFromType.BuyMoreMoves);
            AnswerWithoutCoins(() => onWatchAds?.Invoke(Configs.NoMoreMovesVideoAddMoves));
        }
    }

    private void ShowGoal(TargetController? goal)
    {
        _goalIcon.transform.Parent!.gameObject.SetActive(goal is not null);
        _goalIcon.Sprite = goal?.Icon.Sprite;
        SetText(_goalCount, goal?.CountText.Text);
    }

    protected virtual void ShowPrices(int boughtCount)
    {
        GetComponent<ISetCostIcon>()!.OnSetIcon(Resources.Load<Sprite>("icons/icon-coin"), Price, Configs.FORMAT_AMOUNT_COINS);
        SetText(_oldPrice, Configs.GetNoMoreMovesRawCoins(boughtCount));
    }

    protected override void BuySucced()
    {
        if (MainGame.Active)
        {
            MainGame.Instance.EndLevelData.BuyMoreMoves++;
            MainGame.Instance.OnMovesPaid(Moves, Price);
        }
        AnalyticsManager.LogBuyMoreMoves(Price);
        Log.Info($"Bought {Moves} moves");
        _onKeepPlaying?.Invoke(Moves);
    }
}
