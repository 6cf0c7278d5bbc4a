using Engine;

namespace Nimbril;

/// <summary>A gift for a player who has been away for days. It greets him, so it can't wait until he has played.</summary>
[MenuStep(355, MenuStepKind.Must)]
internal sealed class WelcomeBackStep : MenuStep
{
    private const int FirstLevel = 31;

    private static readonly PerGame<int> _daysAway = new();

    private static bool HasGift
        => GamePrefs.MaxLevel >= FirstLevel && GamePrefs.CanGetWelcomeBack() && Configs.GetWelcomeBackRewards(_daysAway.Value) is not null;

    public override bool IsDue => HasGift;

    /// <summary>While a gift waits the old date stays, so that closing the game before the home screen doesn't lose it.</summary>
    public static void CountDaysAway()
    {
        _daysAway.Value = (TimeHelper.Now - GamePrefs.LastStartTime)?.Days ?? 0;
        if (!HasGift)
            EndAbsence();
    }

    private static void EndAbsence() => (_daysAway.Value, GamePrefs.LastStartTime) = (0, TimeHelper.Now);

    public override void Run(Callback done)
    {
        var items = Configs.GetWelcomeBackRewards(_daysAway.Value)!;
        EndAbsence();
        GamePrefs.WelcomeBackCount++;
        AnalyticsManager.LogGetItems(items, GetFromType.ComebackRewards);
        PanelHelper.ShowReward(items, done);
        PanelHelper.ShowNoticeMessage(TextID.Message_Welcome_Back);
    }
}
