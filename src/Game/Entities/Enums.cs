namespace Nimbril;

public static class Enums
{
    /// <summary>The real colours, without none.</summary>
    public const int EntityColorCount = 5;
}
