using System;
using Engine;

namespace Nimbril;

/// <content>Levels won in a row during a live event.</content>
public static partial class GamePrefs
{
    private static readonly PerGame<int> _previousWinstreak = new();

    public static bool HasWinstreak => Manager.HasWinstreak;

    public static int WinStreak { get => UserData.WinStreak; set => UserData.WinStreak = Math.Clamp(value, 0, Manager.MaxWinStreak); }

    /// <summary>The streak that is at stake while a level is played.</summary>
    public static int PreviousWinstreak { get => _previousWinstreak.Value; set => _previousWinstreak.Value = value; }

    public static void AddWinstreak()
    {
        if (HasWinstreak)
            WinStreak = PreviousWinstreak + 1;
    }

    /// <summary>At the start of a level: who leaves it has lost the streak.</summary>
    public static void ResetWinstreakTemp()
    {
        if (!HasWinstreak)
            return;
        PreviousWinstreak = WinStreak;
        WinStreak = 0;
    }
}
