using System.Collections.Generic;

namespace Nimbril;

/// <summary>What a stage of the Christmas tree gives.</summary>
public sealed class XmasTreeDecoRewardData(Dictionary<string, object> row) : BaseRewardData(row);
