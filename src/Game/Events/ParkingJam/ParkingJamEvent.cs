using System.Collections.Generic;
using System.Linq;

namespace Nimbril;

/// <summary>The weekly editions of the parking jam: joining one, its presents, and its end.</summary>
internal static class ParkingJamEvent
{
    /// <summary>The player has joined, and its time isn't up. So it is, too, when all levels are won.</summary>
    public static bool IsOpen
        => GamePrefs.ParkingJamUnlocked && !GamePrefs.ParkingJamEnded && !TimeHelper.IsNowOver(GamePrefs.ParkingJamEndTime);

    /// <summary>The record of the last edition must be settled before the next one replaces it.</summary>
    public static bool CanJoin => HasNewEdition && !IsUnsettled && !TimeHelper.IsNowOver(RemoteConfig.ParkingJamEndTime);

    /// <summary>Whoever has opened the map, maybe on another device, needs none.</summary>
    public static bool HasInvitation
        => IsOpen && !GamePrefs.ParkingJamStarted && Invitation.IsDue<IPopupStartMinEvent>(GamePrefs.ParkingJamId);

    public static bool IsEndDue => GamePrefs.HasParkingJamEndReward || (IsUnsettled && HasNewEdition);

    private static bool HasNewEdition => RemoteConfig.ParkingJamId > GamePrefs.ParkingJamId;

    private static bool IsUnsettled => GamePrefs.ParkingJamStarted && !GamePrefs.ParkingJamEnded;

    /// <summary>New players also get something to play with.</summary>
    public static List<ItemData> StartGift
        => GamePrefs.IsNewUserParkingJam ? ParkingJamConfig.StartRewards : [ParkingJamConfig.StartRewards[0]];

    /// <summary>Lets the player take part in a new edition, if there is one.</summary>
    public static void Join()
    {
        if (!CanJoin)
            return;
        GamePrefs.CheckNewParkingJam();
        PanelHelper.SetActiveSagaIcon(typeof(IParkingJam), true);
    }

    /// <summary>Opens the map. A new edition invites first; after a no it waits behind its icon.</summary>
    public static void Open(Callback? onClose)
    {
        Join();
        if (!HasInvitation)
        {
            PanelHelper.ShowMiniEventPopup(onClose);
            return;
        }
        Invitation.Note<IPopupStartMinEvent>(GamePrefs.ParkingJamId);
        PanelHelper.GetInstance<IPopupStartMinEvent>()?.SetRewards(StartGift);
        Invitation.Show<IPopupStartMinEvent>(() => PanelHelper.ShowMiniEventPopup(onClose), () => onClose?.Invoke());
    }

    public static bool HasReward(int indexZone)
        => GamePrefs.ParkingJamNextLevel > (indexZone + 1) * ParkingJamConfig.LevelsPerStage
            && !GamePrefs.ClaimedParkingJamStageRewards(indexZone);

    /// <summary>The mark and the items go into the same save. Returns the items, to be shown.</summary>
    public static List<ItemData> Book(int indexZone)
    {
        var items = Configs.GetParkingJamRewardDatas(indexZone) ?? [];
        GamePrefs.SetClaimedParkingJamStageRewards(indexZone, true);
        PanelReward.ClaimRewards(items);
        AnalyticsManager.LogGetItems(items, GetFromType.ParkingJamStageRewards, indexZone + 1);
        return items;
    }

    /// <summary>Books the presents that were earned and never taken, and returns them.</summary>
    public static List<ItemData> End()
    {
        List<ItemData> items = [];
        foreach (var indexZone in Enumerable.Range(0, ParkingJamConfig.TotalZone).Where(HasReward))
            Configs.MergeReward(Book(indexZone), items);
        GamePrefs.ParkingJamEnded = true;
        AnalyticsManager.LogParkingJamEnded();
        PanelHelper.SetActiveSagaIcon(typeof(IParkingJam), RemoteConfig.ParkingJamEnabled && CanJoin);
        return items;
    }
}

[MenuStep(320, MenuStepKind.Must)]
internal sealed class ParkingJamEndStep : MenuStep
{
    public override bool IsDue => ParkingJamEvent.IsEndDue;

    public override void Run(Callback done) => PanelHelper.ShowReward2(ParkingJamEvent.End(), done);
}

/// <summary>Tickets count only from joining on, so that doesn't wait for the invitation; see <see cref="JoinEventsStep"/>.</summary>
[MenuStep(385)]
internal sealed class ParkingJamJoinStep : MenuStep
{
    public override bool IsDue
        => RemoteConfig.ParkingJamEnabled && GamePrefs.IsFunctionUnlocked(UnlockFunctionType.ParkingJam);

    public override void Run(Callback done)
    {
        ParkingJamEvent.Join();
        done();
    }
}

[MenuStep(543, MenuStepKind.EventStart)]
internal sealed class ParkingJamStartStep : MenuStep
{
    public override bool IsDue => RemoteConfig.ParkingJamEnabled && ParkingJamEvent.HasInvitation;

    public override void Run(Callback done) => ParkingJamEvent.Open(done);
}
