namespace Nimbril;

/// <summary>Where tickets of the parking jam were bought.</summary>
public enum BuyTicketFromType
{
    Saga,
    PlayLevel,
    RestartLevel,
    RetryLevel,
}
