namespace Nimbril;

public sealed partial class Configs
{
    /// <summary>The last level of the saga.</summary>
    public static int MAX_LEVEL => 1000;
}
