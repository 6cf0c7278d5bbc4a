using System;
using Engine;
using Nimbril;

/// <summary>The player's lives, or the time for which they have no limit. Its first appearance fills them.</summary>
public sealed class UserLives : UserRefillCounter
{
    public Image Icon { get; set; } = null!;

    public override ItemType ItemType => ItemType.Live;

    protected override EventID ChangedEvent => EventID.LivesChanged;

    protected override int StoredValue => GamePrefs.Lives;

    protected override DateTime? NextTime => GamePrefs.HasUnlimitedLives ? GamePrefs.UnlimitedLivesEndTime : GamePrefs.FreeLifeNextTime;

    public override void ClickButton() => ButtonBuyLives.OpenRefill();

    protected override void OnCreated()
    {
        GamePrefs.GrantFirstLives();
        base.OnCreated();
    }

    protected override void OnItemChanged(ItemType itemType, int amount)
    {
        if (itemType is ItemType.UnlimitedLive or ItemType.MaxLive)
            Show(CurrentValue);
        else
            base.OnItemChanged(itemType, amount);
    }

    protected override void Show(int value)
    {
        SetActiveText(!GamePrefs.HasUnlimitedLives);
        base.Show(value);
    }

    /// <summary>The heart with its number, or the endless one.</summary>
    private void SetActiveText(bool isActive)
    {
        Icon.Sprite = UIFactory.GetSpriteItemRewards(isActive ? ItemType.Live : ItemType.UnlimitedLive);
        TextNumber?.SetActive(isActive);
    }
}
