using System;
using Engine;

namespace Nimbril.MiniGames;

/// <summary>
/// Leads to the mini game whose turn it is, and opens one play window after the other. It counts down to the end of the
/// window or, once its level is won, to the next one.
/// </summary>
[HomeIcon(HomeSide.Left, 60)]
public sealed class IconMiniGame : BaseIconSagaHasCountdown
{
    private GameObject _tick = null!;

    public override UnlockFunctionType UnlockFunctionType => UnlockFunctionType.MatchThree;

    public override Type PopupType => typeof(IconMiniGame);

    protected override bool _CanActive => GamePrefs.IsUnlockMiniGame;

    protected override string? Title
        => TextManager.GetText(CurrentGame == MiniGameType.MatchThree ? TextID.MatchThree_Name : TextID.UnblockCar_Name);

    protected override Sprite? _SpriteIcon => CurrentGame == MiniGameType.MatchThree
        ? UIFactory.GetUnlockIcon(UnlockFunctionType.MatchThree)
        : Resources.Load<Sprite>("icons/icon-make-way");

    private static MiniGameType CurrentGame
    {
        get
        {
            GamePrefs.GetCurrentMiniGame(out var game, out _);
            return game;
        }
    }

    protected override DateTime? _EndTime
    {
        get
        {
            if (RemoteConfig.VideoMiniGameEnabled)
                return GamePrefs.HasVideoMiniGame(out var nextTime) ? null : nextTime;
            return CanPlay ? GamePrefs.MiniGameEndTime : NextWindow;
        }
    }

    private static DateTime? NextWindow => GamePrefs.MiniGameEndTime?.AddSeconds(Configs.TimeRestPlayMiniGame);

    private static bool CanPlay => RemoteConfig.VideoMiniGameEnabled
        ? GamePrefs.HasVideoMiniGame()
        : !GamePrefs.IsWonMiniGame && TimeHelper.CurrentDateTime < GamePrefs.MiniGameEndTime;

    protected override void Build(GameObject plate)
    {
        base.Build(plate);
        _tick = plate.RectChild("Tick").Image("ui/badge-tick").Sized(42, 42).Anchored(Anchor.TopRight, 8, 0).Hidden();
    }

    protected override void SetActiveIcon()
    {
        UpdateWindow();
        SetTimeCooldown(null, null);
        base.SetActiveIcon();
        _tick.SetActive(!CanPlay);
    }

    private static void UpdateWindow()
    {
        if (RemoteConfig.VideoMiniGameEnabled)
            return;
        if (GamePrefs.MiniGameEndTime is null)
            GamePrefs.MiniGameEndTime = TimeHelper.CurrentDateTime.AddSeconds(Configs.TimePlayMiniGame);
        else if (TimeHelper.CurrentDateTime >= NextWindow)
            GamePrefs.NextMiniGame();
    }

    protected override void OnFinish() => SetActiveIcon();

    /// <summary>The sliding puzzle is there without a word.</summary>
    public override bool SetUnlock(bool isUnlocked) => base.SetUnlock(isUnlocked || GamePrefs.IsMiniGameUnlocked(MiniGameType.UnblockCar));

    /// <summary>Match-3 has been announced, so it comes next.</summary>
    public override void Unlock()
    {
        GamePrefs.BeginMiniGame(MiniGameType.MatchThree);
        base.Unlock();
    }

    internal static void ShowTimeLeft(DateTime? nextGame)
    {
        var seconds = (int)Math.Ceiling((nextGame - TimeHelper.CurrentDateTime)?.TotalSeconds ?? 0);
        PanelHelper.OnShowNoticeFormat(TextID.MiniGame_Next_Format, Math.Max(0, seconds).ToHMSString());
    }

    public override void OnClickButton()
    {
        SetActiveIcon();
        if (!CanPlay)
        {
            ShowTimeLeft(_EndTime);
            return;
        }
        GamePrefs.GetCurrentMiniGame(out var game, out var level);
        if (!RemoteConfig.VideoMiniGameEnabled)
        {
            GameManager.PlayMiniGame(game, level);
            return;
        }
        AdsManager.ShowRewardedAd(result =>
        {
            if (!result.IsRewarded() || !this.Exists())
                return;
            AnalyticsManager.LogShowRewardedVideo(
                game == MiniGameType.MatchThree ? RewardedVideoFromType.PlayMatchThree : RewardedVideoFromType.PlayUnblockCar);
            GamePrefs.NextVideoMiniGame();
            GameManager.PlayMiniGame(game, level);
        }, $"Play{game}");
    }
}
