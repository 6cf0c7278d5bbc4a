using System.Collections.Generic;

namespace Nimbril;

/// <summary>A reward for a new player, who needs so many more stars for it.</summary>
public readonly struct StarterRewardData(Dictionary<string, object> row)
{
    private readonly ItemData _item = BaseRewardData.ReadItem((string)row[Configs.CSV_IAP_ITEM]);

    public ItemType itemType => _item.itemType;

    public int numberRequire { get; } = (int)row["Stars"];

    public int numberReward => _item.number;
}
