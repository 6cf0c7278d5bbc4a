namespace Nimbril;

public static class TextHelper
{
    public const string CommonGreen = "Common Green";
    public const string CommonPurple = "Common Purple";
    public const string CommonRed = "Common Red";
    public const string CommonYellow = "Common Yellow";

    /// <summary>
    /// Gives stressed words their colour: "a &lt;mr&gt;red&lt;/m&gt; car". From the first mark on that is none of the four
    /// colours, or has no end, the text stays as it is.
    /// </summary>
    public static string ReplaceMaterial(string text)
    {
        var start = text.IndexOf("<m", System.StringComparison.Ordinal);
        var open = start < 0 ? -1 : text.IndexOf('>', start);
        var close = open < 0 ? -1 : text.IndexOf("</m>", open, System.StringComparison.Ordinal);
        if (close < 0 || GetMaterial(text[start + 2]) is not { } material)
            return text;
        return $"{text[..start]}<material=\"{material}\">{text[(open + 1)..close]}</material>{ReplaceMaterial(text[(close + 4)..])}";
    }

    private static string? GetMaterial(char letter) => letter switch
    {
        'g' => CommonGreen,
        'p' => CommonPurple,
        'r' => CommonRed,
        'y' => CommonYellow,
        _ => null,
    };
}
