using System.Collections.Generic;

namespace Nimbril;

/// <summary>A reward for filling the piggy bank.</summary>
public sealed class PiggyRewardData(Dictionary<string, object> row) : BaseRewardData(row);
