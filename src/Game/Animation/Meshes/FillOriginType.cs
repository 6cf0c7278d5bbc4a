namespace Nimbril;

/// <summary>The side from which something fills up.</summary>
public enum FillOriginType
{
    Left,
    Top,
    Right,
    Bottom,
}
