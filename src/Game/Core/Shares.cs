using System.Collections.Generic;
using Engine;

namespace Nimbril;

/// <summary>Scratch space that short jobs borrow in turn.</summary>
public static class Shares
{
    private static readonly PerGame<Dictionary<string, object?>> _dictStringObject = new(static () => []);

    /// <summary>Emptied at each request.</summary>
    public static Dictionary<string, object?> DictStringObject
    {
        get
        {
            _dictStringObject.Value.Clear();
            return _dictStringObject.Value;
        }
    }
}
