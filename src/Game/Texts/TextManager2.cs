namespace Nimbril;

/// <summary>Other families of texts; they stand in the same files.</summary>
public static class TextManager2
{
    public static string GetText(TextID2 id) => TextManager.GetText(id.ToString());
}
