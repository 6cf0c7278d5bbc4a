namespace Nimbril;

/// <summary>An event with a screen of its own: joined first, and started when the player opens it.</summary>
public abstract class BoardEventRecord : EventRecord
{
    public abstract bool Ready { get; set; }

    public abstract bool Started { get; set; }

    public abstract bool Ended { get; set; }

    protected override void Reopen() => Ended = false;

    /// <summary>Points count from the moment of joining.</summary>
    public bool IsRunning => (Ready || Started) && !Ended;
}
