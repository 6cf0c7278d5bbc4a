using System;
using Engine;
using Nimbril;

/// <summary>Leads to the rush or the adventure, and shows how long it lasts.</summary>
[HomeIcon(HomeSide.Left, 50)]
public sealed class IconRush : BaseIconSagaHasCountdown
{
    public override Type PopupType => typeof(IPopupChallenge);

    public override UnlockFunctionType UnlockFunctionType => UnlockFunctionType.Rush;

    protected override string? Title => TextManager.GetText(
        GamePrefs.CurrentChallengeType == ChallengeType.Rush ? TextID.Title_Reward_Rush : TextID.Title_Adventure);

    protected override Sprite? _SpriteIcon => UIFactory.GetChallengeBigIcon(GamePrefs.CurrentChallengeType);

    protected override DateTime? _EndTime => RushManager.EndTime;

    protected override void Build(GameObject plate)
    {
        base.Build(plate);
        RushManager.OnStartRush += LoadIcon;
    }

    /// <summary>It stays: the next challenge follows at once.</summary>
    protected override void OnFinish() { }

    public override void OnClickButton() => OpenChallenge();

    /// <summary>A challenge that is won opens only for a present that was left behind.</summary>
    internal static void OpenChallenge()
    {
        var manager = RushManager.instance;
        if (!RushManager.IsRushUnlocked)
            PanelHelper.ShowUnlockAtLevel(LevelUnlockFunctionScriptableObject.LevelRush);
        else if (RushManager.IsRushEnded && !RushManager.HasReward)
            PanelHelper.OnShowNoticeFormat(TextID.Message_Restime_Challenge, manager.CountdownText);
        else
            PanelHelper.ShowChallengePopup(null);
    }
}

/// <summary>A tab that does what the icon does. It has no page of its own.</summary>
[MenuPage(MainPanelID.Rush, 40)]
internal sealed class RushPage : MenuPage
{
    public override string Icon => "icons/icon-rush";

    public override TextID Title => TextID.Maingame_Text_Rush;

    public override bool CanOpen => false;

    public override void BuildTab(GameObject tab)
    {
        if (!RushManager.IsRushUnlocked)
            tab.Lock();
        tab.AddComponent<ButtonOpenEvent>().Build();
    }

    public override void ShowInstead() => IconRush.OpenChallenge();
}
