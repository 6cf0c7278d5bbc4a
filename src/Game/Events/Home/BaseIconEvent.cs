using System.Numerics;
using Engine;
using Nimbril;

/// <summary>
/// The icon of a live event with bundles. It shows while the event runs and its bundles are there, and the points of won levels
/// fly to it.
/// </summary>
public abstract class BaseIconEvent : BaseIconSagaHasCountdown, ICollectsPoints
{
    private CollectItemRewards _collector = null!;

    public override UnlockFunctionType UnlockFunctionType => UnlockFunctionType.Non;

    /// <inheritdoc cref="ICollectsPoints.WonPoints"/>
    protected internal abstract int WonPoints { get; set; }

    int ICollectsPoints.WonPoints { get => WonPoints; set => WonPoints = value; }

    /// <summary>The player takes part. The icon heeds the end time by itself.</summary>
    protected abstract bool IsRunning { get; }

    protected abstract bool HasBundles { get; }

    protected abstract Sprite? CollectIcon { get; }

    /// <inheritdoc cref="WaitingBadge"/>
    protected virtual bool IsSomethingWaiting => false;

    protected sealed override bool _CanActive => IsOn && HasBundles;

    internal bool IsOn => IsRunning && !(TimeHelper.Now > _EndTime);

    /// <summary>Lets the player take part in a new edition. False when none is new to him.</summary>
    internal virtual bool Join() => false;

    /// <summary>Calls back once, with whether all have come; see <see cref="EventBundles"/>.</summary>
    protected abstract void LoadBundles(Callback<bool> callback);

    /// <summary>The bundles are there.</summary>
    protected abstract void OpenEvent();

    protected override void Build(GameObject plate)
    {
        base.Build(plate);
        WaitingBadge.AddTo(plate, () => IsSomethingWaiting);
        _collector = plate.AddComponent<CollectItemRewards>();
        (_collector.ItemType, _collector.TargetScale) = (ItemType.Non, transform);
    }

    protected override void OnEnabled() => Messenger.AddListener<ItemData, Vector3>(EventID.CollectReward, OnCollectReward);

    protected override void OnDisabled() => Messenger.RemoveListener<ItemData, Vector3>(EventID.CollectReward, OnCollectReward);

    public override void OnClickButton() => LoadBundles(haveCome =>
    {
        if (haveCome)
            OpenEvent();
    });

    /// <summary>Shows or hides it, as things stand. Call it when the event has begun or ended.</summary>
    public virtual void Refresh() => SetActive(_CanActive);

    /// <summary>The same, after the bundles of a running event have had their chance to come.</summary>
    internal void LoadAndRefresh(Callback done)
    {
        if (IsOn)
            LoadBundles(_ => Finish());
        else
            Finish();

        void Finish()
        {
            if (this.Exists())
                Refresh();
            done();
        }
    }

    public void Collect(int points, Vector3 position) => _collector.Take(new ItemData(ItemType.EventItem, points), position, CollectIcon);

    /// <summary>While the map of an event has taken the home screen's place, that map has its own counter.</summary>
    private void OnCollectReward(ItemData item, Vector3 position)
    {
        if (item.itemType == ItemType.EventItem && PanelHelper.GetMainMenu() is PanelHome { IsOpen: true })
            Collect(item.number, position);
    }
}
