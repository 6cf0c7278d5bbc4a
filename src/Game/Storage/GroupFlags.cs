using System;

namespace Nimbril;

/// <summary>The groups of player data.</summary>
[Flags]
public enum GroupFlags
{
    None = 0,
    Common = 1,
    Progress = 2,
    Score = 4,
    All = 7,
}
