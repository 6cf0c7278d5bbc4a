namespace Nimbril;

/// <summary>The seasonal events.</summary>
public enum SpecialEventType
{
    None = 0,
    Halloween,
    Thanksgiving,
    Xmas,
}
