using System.Collections.Generic;
using System.Linq;
using Engine;
using Nimbril;
using Pellwright;

/// <summary>One row of the reward popup.</summary>
public sealed class RewardItems : SetActivableObject
{
    private IItemsCreator _cells = null!;
    private int _count;

    private IEnumerable<ItemClaimReward> Cells => _cells.Items.Take(_count).Select(static cell => cell.GetComponent<ItemClaimReward>()!);

    public void Build() => _cells = gameObject.Row().Items(static cell => cell.With<ItemClaimReward>(static part => part.Build()));

    public void Clear() => _cells.InitItems(_count = 0, static (_, _) => { });

    public void Add(ItemData itemData) => _cells.InitItem<IClaimReward>(_count++, cell => cell.SetData(itemData));

    public void MultipleReward(int rate)
    {
        foreach (var cell in Cells)
            cell.MultipleReward(rate);
    }

    /// <summary>The things fly from where they are now, though the sheet leaves first.</summary>
    public void KeepPositions()
    {
        foreach (var cell in Cells)
            cell.KeepPosition();
    }

    public void CollectRewards()
    {
        foreach (var cell in Cells)
            cell.CollectReward();
    }
}
