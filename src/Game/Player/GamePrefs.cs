using System;
using Engine;

namespace Nimbril;

/// <summary>All that the game knows of its player.</summary>
public static partial class GamePrefs
{
    private static readonly PerGame<DateTime?> _installTime = new();

    /// <summary>None until the loading sequence has set it.</summary>
    public static DateTime? InstallTime
    {
        get => _installTime.Value;
        set => _installTime.Value = value;
    }
}
