using System.Collections.Generic;

namespace Nimbril;

/// <summary>A gift for coming back.</summary>
public sealed class CombebackData(Dictionary<string, object> row) : BaseRewardData(row);
