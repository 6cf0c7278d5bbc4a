using System.Collections.Generic;
using Engine;

namespace Nimbril;

/// <summary>Dictionaries that writers and readers of records borrow instead of making their own.</summary>
public static class Shared
{
    private static readonly PerGame<Dictionary<string, object?>> _dictionary = new(() => []);
    private static readonly PerGame<SharePool<Dictionary>> _dictionaries = new(() => new(used => used.Clear()));

    /// <summary>Emptied here, and good for one writer at a time.</summary>
    public static Dictionary<string, object?> Dictionary
    {
        get
        {
            var dictionary = _dictionary.Value;
            dictionary.Clear();
            return dictionary;
        }
    }

    /// <summary>An empty dictionary of your own until you return it.</summary>
    public static ShareController<Dictionary> Dictionary2 => _dictionaries.Value.Get();
}
