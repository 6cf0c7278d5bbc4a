using System.Collections.Generic;

namespace Nimbril;

/// <summary>What a rank in a tournament gives.</summary>
public sealed class TournamentRewardData(Dictionary<string, object> row) : BaseRewardData(row);
