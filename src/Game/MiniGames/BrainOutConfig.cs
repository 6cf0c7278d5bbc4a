using Engine;

namespace Nimbril;

/// <summary>The levels with a twist: what playing them costs.</summary>
[Resource("Classic/BrainOutConfig")]
public sealed partial class BrainOutConfig : SingletonScriptableObject<BrainOutConfig>
{
    private readonly int _ticketPrice = 60;
    private readonly int _ticketPerBuy = 5;

    public static int TicketPrice => Instance?._ticketPrice ?? 0;

    /// <summary>Tickets in a pack.</summary>
    public static int TicketPerBuy => Instance?._ticketPerBuy ?? 0;
}
