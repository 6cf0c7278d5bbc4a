using System.Collections.Generic;

namespace Nimbril;

/// <summary>The prize of one day.</summary>
public sealed class DailyRewardData : BaseRewardData
{
    public DailyRewardData(Dictionary<string, object> row) : base(row) => RequireItems();
}
