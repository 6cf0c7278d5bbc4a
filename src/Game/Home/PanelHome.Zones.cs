using System.Collections.Generic;
using System.Numerics;
using Nimbril;

/// <content>The gift for opening a zone of the map.</content>
public sealed partial class PanelHome
{
    private static List<ItemData> GetZoneRewards()
    {
        List<ItemData> rewards = [new(ItemType.Coin, Configs.CoinRewardUnlockZone)];
        if (Manager.CanCollectEventItem && Manager.UnlockZonePoints is > 0 and var points)
            rewards.Add(new ItemData(ItemType.EventItem, points));
        return rewards;
    }

    public void OnViewReward(Vector3 position)
    {
        var preview = GetComponent<ViewRewardOnSaga>() ?? gameObject.AddComponent<ViewRewardOnSaga>();
        preview.OnSetGetRewardsCallback(static _ => GetZoneRewards());
        preview.OnViewReward(position, 0, Pellwright.ViewRewardLocation.Center);
    }

    public void OnClaimReward(Callback? onClose)
    {
        var rewards = GetZoneRewards();
        AnalyticsManager.LogGetItems(rewards, GetFromType.ZoneRewards, GamePrefs.MaxLevel);
        PanelHelper.ShowReward(rewards, onClose);
    }
}
