using System.Collections.Generic;
using System.Linq;

namespace Nimbril;

/// <content>The present of each stage. A stage is called a zone on the map; zones count from 0.</content>
public sealed partial class RushManager
{
    /// <summary>The saved game knows the presents of no more.</summary>
    public const int TotalZone = 3;

    private Callback<int>? _onClaimeFreeReward;

    /// <summary>With the zone, when its reward has been shown.</summary>
    public static event Callback<int>? OnClaimFreeReward
    {
        add => instance._onClaimeFreeReward += value;
        remove => _instance.Value?._onClaimeFreeReward -= value;
    }

    public static bool HasReward => Enumerable.Range(0, TotalZone).Any(HasFreeReward);

    /// <summary>A level has earned points of another event.</summary>
    public static bool HasLevelReward => Manager.CanCollectEventItem && GamePrefs.HasChallengeRewardLevel(Type);

    /// <summary>The player left presents behind in a challenge that is over. He gets them when he sees them.</summary>
    internal static bool HasOwedRewards => UserData.OwedChallengeRewards.Length > 0;

    public static bool CanClaimReward(int indexZone) => (indexZone + 1) * LevelPerZone < int.Max(CurrentLevel, NextLevel);

    public static bool IsFreeRewardClaimed(int indexZone) => GamePrefs.ClaimedChallengeReward(Type, indexZone + 1);

    public static bool HasFreeReward(int indexZone) => CanClaimReward(indexZone) && !IsFreeRewardClaimed(indexZone);

    /// <summary>Points of a running event come first.</summary>
    public static List<ItemData> GetFreeReward(int indexZone)
    {
        List<ItemData> items = [];
        if (Manager.CanCollectEventItem && Manager.GetChallengeZoneReward(indexZone, Type) is > 0 and var points)
            items.Add(new ItemData(Manager.EventItemType, points));
        if (Configs.GetRewardChallengeDatas(Type) is { Count: > 0 } table)
            items.AddRange(table[int.Clamp(indexZone, 0, table.Count - 1)].datas);
        return items;
    }

    /// <summary>Books the zone's reward and shows it after an ad. Calls back when that is closed; at once for a claimed zone.</summary>
    public static void ClaimFreeReward(int indexZone, Callback? callback)
    {
        if (IsFreeRewardClaimed(indexZone))
        {
            callback?.Invoke();
            return;
        }
        var items = Take(indexZone);
        PanelReward.ClaimRewards(items);
        AdsManager.ShowInterstitial(result =>
        {
            if (result == InterstitialResult.Closed)
                AnalyticsManager.LogShowInterstitial(InterstitialFromType.ClaimChallengeRewards);
            PanelHelper.ShowReward2(items, () =>
            {
                instance._onClaimeFreeReward?.Invoke(indexZone);
                callback?.Invoke();
            });
        });
    }

    /// <summary>Marks the zone as claimed. Book its items, or owe them, in the same frame: then both are in one save.</summary>
    private static List<ItemData> Take(int indexZone)
    {
        var items = GetFreeReward(indexZone);
        GamePrefs.SetClaimedChallengeReward(Type, indexZone + 1, true);
        var source = Type == ChallengeType.Adventure ? GetFromType.AdventureStageRewards : GetFromType.RushStageRewards;
        AnalyticsManager.LogGetItems(items, source, indexZone + 1);
        return items;
    }

    private static void OweUnclaimedRewards()
    {
        var items = ItemData.DeserializeList(UserData.OwedChallengeRewards);
        foreach (var indexZone in Enumerable.Range(0, TotalZone).Where(HasFreeReward))
            Configs.MergeReward(Take(indexZone), items);
        if (GamePrefs.HasOldRush && Configs.GetRewardChallengeDatas(ChallengeType.Rush) is [.., var last])
        {
            GamePrefs.HasOldRush = false;
            Configs.MergeReward(last.datas, items);
        }
        UserData.OwedChallengeRewards = ItemData.Serialize(items);
    }

    internal static void ShowOwedRewards(Callback onClose)
    {
        var items = ItemData.DeserializeList(UserData.OwedChallengeRewards);
        UserData.OwedChallengeRewards = "";
        PanelHelper.ShowReward(items, onClose);
    }
}

/// <summary>Gives what was left of a challenge that is over.</summary>
[MenuStep(290, MenuStepKind.Must)]
internal sealed class ChallengeEndStep : MenuStep
{
    public override bool IsDue => RushManager.HasOwedRewards;

    public override void Run(Callback done) => RushManager.ShowOwedRewards(done);
}
