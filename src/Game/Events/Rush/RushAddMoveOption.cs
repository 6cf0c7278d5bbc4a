using Engine;
using Nimbril;
using Pellwright;

public interface IRushAddMoveOption : IPopup
{
    /// <inheritdoc cref="IAddMove.OnShow"/>
    /// <param name="onWatchAds">Called with the new moves after a video.</param>
    void OnShow(int boughtCount, Callback<int>? onKeepPlaying, Callback<int>? onWatchAds, Callback? onClose, bool hardLevel);
}

/// <summary>Moves for coins or, while there is one, for a video.</summary>
[Popup(typeof(IRushAddMoveOption))]
public sealed class RushAddMoveOption : BaseAddMove, IRushAddMoveOption
{
    private const float Width = 590;
    private const float Height = 590;
    private const float VideoHeight = 116;

    private GameObject _panel = null!;
    private GameObject _videoButton = null!;
    private Callback<int>? _onWatchAds;

    protected override void Build(GameObject popup)
    {
        _panel = BuildSheet(popup, TextID.Message_Rush_Add_Moves).Pivoted(Anchor.Top);
        BuildPack(_panel);
        _videoButton = _panel.Button("VideoButton", ColorType.Blue, TextID.Blank_Text,
            () => PlayCloseAnimationCallback(ShowVideo), 40, "icons/icon-video")
            .Sized(450, 100).Anchored(Anchor.Top, 0, -560);
    }

    public void OnShow(int boughtCount, Callback<int>? onKeepPlaying, Callback<int>? onWatchAds, Callback? onClose, bool hardLevel)
    {
        _onWatchAds = onWatchAds;
        var hasVideo = AdsManager.IsRewardedAdReady();
        _videoButton.SetActive(hasVideo);
        SetText(_videoButton.GetComponent<ISetButtonIconText>()!.TextButton, TextID.Text_Button_More_Moves,
            Configs.NoMoreMovesVideoAddMoves);
        _panel.Sized(Width, hasVideo ? Height + VideoHeight : Height);
        OnShow(boughtCount, onKeepPlaying, onClose, hardLevel);
    }

    private void ShowVideo() => AdsManager.ShowRewardedAd(result =>
    {
        if (result == RewardedAdResult.Rewarded)
            AnswerWithoutCoins(() => _onWatchAds?.Invoke(Configs.NoMoreMovesVideoAddMoves));
        else
            PlayOpenAnimation();
    }, "ChallengeAddMoves");

    public override void Exhibit() => OnShow(0, null, null, null, hardLevel: false);
}
