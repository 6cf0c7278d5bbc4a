using Engine;

namespace Nimbril;

/// <summary>What a screen tells an event that is reported right after it.</summary>
public static class Params
{
    private static readonly PerGame<int> _days = new();

    /// <summary>The day of the daily reward that is being claimed, from 1.</summary>
    public static int Days { get => _days.Value; set => _days.Value = value; }
}
