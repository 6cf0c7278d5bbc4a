namespace Nimbril;

/// <summary>What a level costs to enter.</summary>
public enum EntryType
{
    None = 0,
    Life,
    Ticket,
    BrainOutTicket,
}
