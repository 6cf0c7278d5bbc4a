namespace Nimbril;

public static partial class ExtensionMethods
{
    public static int ToInt(this bool value) => value ? 1 : 0;

    /// <summary>The next multiple of five; multiples of ten and negative numbers stay.</summary>
    public static int CeilTo5(this int n) => (n % 10) switch
    {
        <= 0 => n,
        <= 5 and var digit => n - digit + 5,
        var digit => n - digit + 10,
    };
}
