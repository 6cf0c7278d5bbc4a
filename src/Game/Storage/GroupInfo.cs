using System.Collections.Generic;

namespace Nimbril;

/// <summary>What a group of values is called, and which keys are its own.</summary>
public sealed record GroupInfo(GroupFlags Flag, string GroupKey, IReadOnlyList<string> Keys)
{
    public string Filename => GroupKey;
}
