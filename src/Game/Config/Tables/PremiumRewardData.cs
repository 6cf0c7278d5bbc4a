using System;
using System.Collections.Generic;

namespace Nimbril;

/// <summary>A reward for reaching a level.</summary>
public sealed class PremiumRewardData(Dictionary<string, object> row) : BaseRewardData(row)
{
    public readonly int LevelUnlock = Convert.ToInt32(row.GetValueOrDefault(Configs.CSV_LEVEL_2, 0));
}
