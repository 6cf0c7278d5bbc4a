using System.Collections.Generic;
using System.Numerics;
using Engine;
using Nimbril;
using Pellwright;

public interface IViewRewards
{
    void OnViewReward(Vector3 position, List<ItemData> rewardDatas, int index, bool isLeft);

    /// <param name="index">Tells the rewards of one screen apart.</param>
    void OnViewReward(Vector3 position, List<ItemData> rewardDatas, int index, ViewRewardLocation location);
}

/// <summary>Shows what a tapped reward contains, until the next touch. One bubble serves all rewards of a screen.</summary>
[Template("Rewards/ViewRewards")]
public sealed class ViewRewards : RewardBubble, IViewRewards
{
    private PunchScaleAnimation _punch = null!;
    private int _lastIndex = -1;

    public override void Build()
    {
        base.Build();
        _punch = gameObject.AddComponent<PunchScaleAnimation>();
        _punch.Target = Bubble.transform;
    }

    public void OnViewReward(Vector3 position, List<ItemData> rewardDatas, int index, bool isLeft)
        => OnViewReward(position, rewardDatas, index, isLeft ? ViewRewardLocation.Left : ViewRewardLocation.Right);

    public void OnViewReward(Vector3 position, List<ItemData> rewardDatas, int index, ViewRewardLocation location)
    {
        var isAnother = index != _lastIndex;
        _lastIndex = index;
        if (!_punch.Showing)
            Show(force: false);
        else if (isAnother)
            _punch.OnHideComplete = () => Show(force: true);

        void Show(bool force)
        {
            Place(position, rewardDatas, location);
            _punch.OnScaleUp(null, force);
        }
    }

    public override void Exhibit()
        => OnViewReward(Vector3.Zero, ItemData.GetConfigs("Coin|30,Joker|1,Live|-30"), 0, ViewRewardLocation.Center);
}
