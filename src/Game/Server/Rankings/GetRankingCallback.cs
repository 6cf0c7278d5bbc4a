using System.Collections.Generic;

namespace Nimbril;

/// <summary>The first rows of a ranking and those around the player; both are null when there are none to be had.</summary>
public delegate void GetRankingCallback<T>(List<T>? tops, List<T>? arounds);
