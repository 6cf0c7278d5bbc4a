using System;
using Engine;

namespace Nimbril;

/// <summary>The series of puzzles: how many there are, and what playing them costs.</summary>
[Resource("Classic/BrainOutConfig")]
public sealed partial class BrainOutConfig : SingletonScriptableObject<BrainOutConfig>
{
    public const string LogEventName = "BrainOut";

    private readonly int _maxLevel = 30;
    private readonly int _ticketPerPlay = 1;
    private readonly int _ticketPrice = 5;
    private readonly int _ticketPerBuy = 5;
    private readonly int _ticketUnlock = 5;

    /// <summary>The remote value can only lower it.</summary>
    public static int MaxLevel
        => RemoteConfig.BrainOutMaxLevel > 0 ? Math.Min(RemoteConfig.BrainOutMaxLevel, Instance?._maxLevel ?? 0) : Instance?._maxLevel ?? 0;

    public static bool HasLevel(int level) => level <= MaxLevel;

    /// <summary>The cost that is shown for a try.</summary>
    public static int TicketPerPlay => Instance?._ticketPerPlay ?? 0;

    public static int TicketPrice => Instance?._ticketPrice ?? 0;

    /// <summary>Tickets in a pack.</summary>
    public static int TicketPerBuy => Instance?._ticketPerBuy ?? 0;

    public static int TicketUnlock => Instance?._ticketUnlock ?? 0;
}
