using System.Collections.Generic;

namespace Nimbril;

/// <summary>What one stage of a challenge or an event gives.</summary>
public sealed class RewardRushData(Dictionary<string, object> row)
{
    public readonly List<ItemData> datas = BaseRewardData.ReadItems(row);
}
