namespace Nimbril;

/// <summary>The decoration events; reported by name.</summary>
public enum NewEventType
{
    DecoXmas,
}
