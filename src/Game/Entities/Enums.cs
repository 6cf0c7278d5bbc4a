namespace Nimbril;

public static class Enums
{
    /// <summary>The real colours, without None.</summary>
    public const int EntityColorCount = 5;
}
