using System.Collections.Generic;
using System.Linq;
using Engine;

namespace Nimbril;

/// <content>Which keys the server is asked for.</content>
public static partial class UserData
{
    private static readonly PerGame<GroupDataController[]> _groupDataControllers = new(() => []);

    /// <summary>The groups in the order in which they are saved and merged.</summary>
    internal static GroupDataController[] GroupDataControllers
    {
        get => _groupDataControllers.Value;
        set => _groupDataControllers.Value = value;
    }

    public static IEnumerable<GroupInfo> GroupInfos => GroupDataControllers.Select(group => group.GroupInfo);

    /// <summary>Made anew each time: with the levels the keys become more.</summary>
    public static List<string> GetKeys(GroupFlags groupFlags)
        => [.. GroupDataControllers.Where(group => groupFlags.Contains(group.GroupFlag)).SelectMany(group => group.Keys)];

    /// <summary>The same as a JSON list.</summary>
    public static string GetStringKeys(GroupFlags groupFlags) => JsonHelper.Join(GetKeys(groupFlags));
}
