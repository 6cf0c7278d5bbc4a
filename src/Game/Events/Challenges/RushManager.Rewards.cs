using System.Collections.Generic;
using System.Linq;
using Engine;

namespace Nimbril;

/// <content>The present of each stage. A stage is called a zone on the map; zones count from 0.</content>
public sealed partial class RushManager
{
    public const int TotalZone = 3;

    private static readonly PerGame<List<ItemData>> _unshownRewards = new(static () => []);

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

    /// <summary>Presents of the last challenge were booked when the next began, and the player has yet to see them.</summary>
    internal bool HasUnshownRewards => _unshownRewards.Value.Count > 0;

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
        var items = Book(indexZone);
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

    /// <summary>The mark and the items go into the same save.</summary>
    private static List<ItemData> Book(int indexZone)
    {
        var items = GetFreeReward(indexZone);
        GamePrefs.SetClaimedChallengeReward(Type, indexZone + 1, true);
        var source = Type == ChallengeType.Adventure ? GetFromType.AdventureStageRewards : GetFromType.RushStageRewards;
        AnalyticsManager.LogGetItems(items, source, indexZone + 1);
        PanelReward.ClaimRewards(items);
        return items;
    }

    private void BookUnclaimedRewards()
    {
        foreach (var indexZone in Enumerable.Range(0, TotalZone).Where(HasFreeReward))
            Configs.MergeReward(Book(indexZone), _unshownRewards.Value);
        if (!GamePrefs.HasOldRush || Configs.GetRewardChallengeDatas(ChallengeType.Rush) is not [.., var last])
            return;
        GamePrefs.HasOldRush = false;
        PanelReward.ClaimRewards(last.datas);
        Configs.MergeReward(last.datas, _unshownRewards.Value);
    }

    internal void ShowUnshownRewards(Callback onClose)
    {
        var items = _unshownRewards.Value;
        _unshownRewards.Value = [];
        PanelHelper.ShowReward2(items, onClose);
    }
}

/// <summary>Begins a challenge that is due, and shows what was left of the last one.</summary>
[MenuStep(290, MenuStepKind.Must)]
internal sealed class ChallengeEndStep : MenuStep
{
    public override bool IsDue => RushManager.instance.HasUnshownRewards;

    public override void Run(Callback done) => RushManager.instance.ShowUnshownRewards(done);
}
