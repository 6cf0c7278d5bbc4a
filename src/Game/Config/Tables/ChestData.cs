using System.Collections.Generic;

namespace Nimbril;

/// <summary>What a star chest holds.</summary>
public sealed class ChestData : BaseRewardData
{
    public ChestData(Dictionary<string, object> row) : base(row) => RequireItems();
}
