using System.Collections.Generic;

namespace Nimbril;

/// <summary>What one of the owl's puzzles gives.</summary>
public sealed class BrainOutRewardData(Dictionary<string, object> row) : BaseRewardData(row);
