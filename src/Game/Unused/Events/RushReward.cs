using Engine;
using Nimbril;

/// <summary>The items of one stage's present, with a lock or, once it is claimed, a tick.</summary>
public sealed class RushReward : Component
{
    public int IndexReward { get; set; }

    public Image ImageLock { get; set; } = null!;

    /// <summary>The zone is claimed, or has just been.</summary>
    public Callback? OnClaimed { get; set; }

    protected override void OnStarted()
    {
        RushManager.OnStartRush += Refresh;
        RushManager.OnClaimFreeReward += OnClaimFreeReward;
        Refresh();
    }

    protected override void OnRemoved()
    {
        RushManager.OnStartRush -= Refresh;
        RushManager.OnClaimFreeReward -= OnClaimFreeReward;
    }

    private void OnClaimFreeReward(int indexZone)
    {
        if (indexZone == IndexReward)
            Refresh();
    }

    private void Refresh()
    {
        GetComponent<IItemRewards>()!.SetDatas(RushManager.GetFreeReward(IndexReward));
        var isClaimed = RushManager.IsFreeRewardClaimed(IndexReward);
        ImageLock.Sprite = isClaimed ? UIFactory.SpriteIconTickRush : UIFactory.SpriteIconLockRush;
        if (isClaimed)
            OnClaimed?.Invoke();
    }
}
