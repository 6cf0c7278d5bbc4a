using System.Collections.Generic;

namespace Nimbril;

/// <summary>What a stage of the parking jam gives.</summary>
public sealed class ParkingJamRewardData(Dictionary<string, object> row) : BaseRewardData(row);
