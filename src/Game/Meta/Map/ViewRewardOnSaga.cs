using System;
using System.Collections.Generic;
using System.Numerics;
using Engine;
using Pellwright;

namespace Nimbril;

public interface IViewRewardHandler
{
    /// <summary>A line above the items.</summary>
    void SetTextMessage(string message, bool active);

    /// <param name="onGetRewards">Gives the rewards of a zone.</param>
    void OnSetGetRewardsCallback(Func<int, List<ItemData>?>? onGetRewards);

    /// <param name="position">In the world.</param>
    void OnViewReward(Vector3 position, int indexZone, ViewRewardLocation location);
}

/// <summary>On the popup that lies over a map: shows in a bubble what a gift box of that map holds.</summary>
public sealed class ViewRewardOnSaga : Component, IViewRewardHandler, ICloseComplete
{
    private Func<int, List<ItemData>?>? _onGetRewards;
    private List<ItemData> _rewards = [];
    private int _lastIndex = -1;

    private ViewRewards Bubble
    {
        get
        {
            if (field is null)
            {
                field = gameObject.RectChild("Rewards").AddComponent<ViewRewards>();
                field.Build();
            }
            return field;
        }
    }

    public void SetTextMessage(string message, bool active) => Bubble.SetMessage(active ? message : null);

    public void OnSetGetRewardsCallback(Func<int, List<ItemData>?>? onGetRewards) => (_onGetRewards, _lastIndex) = (onGetRewards, -1);

    public void OnViewReward(Vector3 position, int indexZone, ViewRewardLocation location)
    {
        if (indexZone != _lastIndex)
            (_lastIndex, _rewards) = (indexZone, _onGetRewards?.Invoke(indexZone) ?? []);
        Bubble.OnViewReward(position, _rewards, indexZone, location);
    }

    public void OnCloseComplete() => Bubble.GetComponent<IPunchAnimation>()!.OnScaleDown();
}
