using System.Collections.Generic;

namespace Nimbril;

/// <summary>What the win of a level gives.</summary>
public sealed class LevelRewardData(Dictionary<string, object> row) : BaseRewardData(row);
