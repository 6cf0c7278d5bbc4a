using Engine;

namespace Nimbril;

/// <summary>A button beside the coins of the win popup, which pays them once more for a video.</summary>
public sealed class DoubleCoinsOffer : Component
{
    private const float ButtonWidth = 112;

    private GameObject _board = null!;
    private GameObject _number = null!;
    private GameObject _button = null!;
    private int _coins;

    /// <summary>What the win has brought for the live events. The video pays that once more too.</summary>
    public int EventPoints { get; set; }

    /// <param name="board">Shows the coins; its first child holds their icon and number, at its left end.</param>
    public void Build(GameObject board, GameObject number)
    {
        (_board, _number) = (board, number);
        _button = board.RectChild("DoubleButton").Image("ui/button-blue").Sized(ButtonWidth, 74).Anchored(Anchor.Right, -4).Hidden();
        var face = _button.RectChild("Face").OnPlate();
        face.RectChild("Icon").Image("icons/icon-video").Sized(44, 44).Anchored(Anchor.Left, 12);
        face.RectChild("Label").Sized(48, 44).Anchored(Anchor.Right, -10).Text(TextID.Text_Double, 30, ColorType.Blue);
        _button.Pressable(ShowVideo);
    }

    /// <param name="coins">Those that the player has got already; 0 takes the offer away.</param>
    public void Offer(int coins)
    {
        _coins = coins;
        _button.SetActive(coins > 0);
        var size = _board.transform.GetChild(0).gameObject.Rect!.Size;
        _board.Sized(coins > 0 ? size.X + ButtonWidth - 8 : size.X, size.Y);
    }

    private void ShowVideo() => PanelHelper.StartClosePopup(gameObject, () => AdsManager.ShowRewardedAd(result =>
    {
        if (result.IsRewarded())
        {
            GamePrefs.ClaimRewards([new ItemData(ItemType.Coin, _coins)]);
            Manager.AddWinPoints(Context.LevelType, Context.Level, EventPoints);
            MainMenu.WinPoints += EventPoints;
            MainMenu.AddWinPoints(EventPoints);
            AnalyticsManager.LogShowRewardedVideo(RewardedVideoFromType.X2LevelReward);
        }
        if (!this.Exists())
            return;
        if (result.IsRewarded())
        {
            PanelHelper.SetText(_number, PanelHelper.FormatNumberReward(2 * _coins));
            if (EventPoints > 0)
                GetComponent<ISetEventPoint>()?.OnSetPoint(2 * EventPoints);
            Offer(0);
        }
        PanelHelper.StartOpenPopup(gameObject, null);
    }));
}
