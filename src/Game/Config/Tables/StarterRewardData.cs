using System.Collections.Generic;

namespace Nimbril;

/// <summary>A reward for a new player, who needs this many more stars for it.</summary>
public struct StarterRewardData
{
    public ItemType itemType;
    public int numberRequire;
    public int numberReward;

    public StarterRewardData(Dictionary<string, object> row)
    {
        var item = BaseRewardData.ReadItem((string)row[Configs.CSV_IAP_ITEM]);
        SetData(item.itemType, (int)row["Stars"], item.number);
    }

    public void SetData(ItemType itemType, int numberRequire, int numberReward)
        => (this.itemType, this.numberRequire, this.numberReward) = (itemType, numberRequire, numberReward);
}
