/*
 * Splits the rewards of a pack among the parts of a card. RewardGroup passes one working list to
 * its groups in turn; SetCoinInPack and SetLiveInPack take out the entry that they show, and
 * ItemRewards shows what remains without taking it. The order of the groups therefore decides who
 * gets what, and a group of ItemRewards belongs at the end.
 */
using System.Collections.Generic;
using Engine;
using Pellwright;

namespace Nimbril;

public interface IRewardGroup
{
    /// <summary>The list stays as it is.</summary>
    void SetDatas(List<ItemData> items);
}

/// <summary>Deals a list of rewards to its groups, in their order.</summary>
public sealed class RewardGroup : Component, IRewardGroup
{
    public GameObject[] RewardGroups { get; set; } = [];

    public void SetDatas(List<ItemData> items)
    {
        // A copy, because the groups remove entries and the caller's list must stay whole.
        List<ItemData> rest = [.. items];
        foreach (var group in RewardGroups)
            group.GetComponent<IItemRewards>()?.SetDatas(rest);
    }

    /// <summary>Null for an index below 0.</summary>
    internal static ItemData? Take(List<ItemData> items, int index)
    {
        // FindIndex returns -1 when nothing matches, which becomes null here and hides the group
        // in the callers.
        if (index < 0)
            return null;
        var item = items[index];
        items.RemoveAt(index);
        return item;
    }
}

/// <summary>Shows the first reward of one kind.</summary>
public sealed class SetCoinInPack : Component, IItemRewards
{
    public ItemType ItemType { get; set; } = ItemType.Coin;

    public void SetDatas(List<ItemData> items)
    {
        // From lives, coins, ticket it takes the coins, and lives, ticket are left for the next
        // group. A second entry of the same kind would stay in the list.
        var found = RewardGroup.Take(items, items.FindIndex(item => item.itemType == ItemType));
        gameObject.SetActive(found is not null);
        if (found is { } reward)
            GetComponent<IItemReward>()!.SetData(reward);
    }
}

/// <summary>Shows the first reward that lets the player start a level.</summary>
public sealed class SetLiveInPack : Component, IItemRewards
{
    /// <summary>
    /// The kind of reward that the present view was made for; null before the first.
    /// </summary>
    private ItemType? _current;
    private GameObject? _itemObject;

    public void SetDatas(List<ItemData> items)
    {
        var found = RewardGroup.Take(items, items.FindIndex(static item => item.itemType.ItemAsLive()));
        gameObject.SetActive(found is not null);
        if (found is not { } reward)
            return;
        // The view is kept while the kind stays the same. For another kind the old one is hidden
        // and a new one fetched.
        if (reward.itemType != _current)
        {
            _itemObject?.SetActive(false);
            (_current, _itemObject) = (reward.itemType, PrefabFactory.GetGameObject($"{reward.itemType}", PrefabName.InPack, transform));
        }
        var view = _itemObject!.GetComponent<ItemReward>()!;
        // Must precede SetText, which replaces the wording that the view gives itself.
        view.SetData(reward);
        // Unlimited lives are counted in minutes: 45 shows as 45 minutes, 120 as 120 / 60 = 2
        // hours. Other kinds show the bare number.
        view.SetText(reward.itemType != ItemType.UnlimitedLive ? $"{reward.number}"
            : reward.number >= 60 ? TextManager.GetText(TextID.Text_Hours_Short, reward.number / 60)
            : TextManager.GetText(TextID.Text_Minutes_Short, reward.number));
    }
}

/// <summary>Shows all that is left.</summary>
public sealed class ItemRewards : Component, IItemRewards
{
    public void SetDatas(List<ItemData> items) => Show(this, items);

    /// <summary>
    /// One view for each entry, filled by its index; an empty list asks for none.
    /// </summary>
    internal static void Show(Component group, List<ItemData> items)
        => group.GetComponent<IItemsCreator>()!.InitItems<IItemReward>(items.Count, (view, index) => view.SetData(items[index]));
}
