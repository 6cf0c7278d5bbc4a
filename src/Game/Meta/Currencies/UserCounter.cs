using System;
using Engine;
using Nimbril;

/// <summary>Shows how much the player has of something, and counts up while more of it flies in.</summary>
public abstract class UserCounter : Component
{
    public GameObject? TextNumber { get; set; }

    /// <summary>Less than the player has while a reward is on its way.</summary>
    public int CurrentValue { get; private set; }

    public abstract ItemType ItemType { get; }

    /// <summary>Comes with the new total.</summary>
    protected abstract EventID ChangedEvent { get; }

    protected abstract int StoredValue { get; }

    /// <summary>The counter was tapped.</summary>
    public virtual void ClickButton() { }

    protected override void OnEnabled()
    {
        Messenger.AddListener<int>(ChangedEvent, OnChanged);
        Messenger.AddListener<ItemType, int>(EventID.ItemChanged, OnItemChanged);
        Refresh();
    }

    protected override void OnDisabled()
    {
        Messenger.RemoveListener<int>(ChangedEvent, OnChanged);
        Messenger.RemoveListener<ItemType, int>(EventID.ItemChanged, OnItemChanged);
    }

    protected void Refresh() => OnChanged(StoredValue - PanelReward.GetUncollected(ItemType));

    protected void OnChanged(int total) => Show(CurrentValue = total);

    /// <summary>Never beyond what is stored: the total may have been told already, or two counters may both be flown to.</summary>
    protected virtual void OnItemChanged(ItemType itemType, int amount)
    {
        if (itemType == ItemType)
            OnChanged(Math.Min(CurrentValue + amount, StoredValue));
    }

    protected virtual void Show(int value) => PanelHelper.SetText(TextNumber, Math.Max(value, 0));
}
