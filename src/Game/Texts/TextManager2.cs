namespace Nimbril;

/// <summary>Other families of texts; they stand in the same files.</summary>
public static class TextManager2
{
    public static string GetText(TextID2 id) => TextManager.GetText(id.ToString());

    public static string GetText(InfoTextID id) => TextManager.GetText($"Info_{id}");

    /// <summary>With the value in the place of {0}.</summary>
    public static string GetText(InfoTextID formatID, string value) => GetText(formatID).Replace("{0}", value);
}
