namespace Nimbril;

public static class TutorialTexts
{
    /// <summary>With its stressed words in their colours.</summary>
    public static string Get(TutorialTextID id) => TextHelper.ReplaceMaterial(TextManager.GetText(id.ToString()));

    /// <inheritdoc cref="Get(TutorialTextID)"/>
    public static string Get(TextID id) => TextHelper.ReplaceMaterial(TextManager.GetText(id));

    /// <summary>The first text with the second one in it.</summary>
    public static string Get(TextID formatID, TextID valueID)
        => TextHelper.ReplaceMaterial(TextManager.GetText(formatID, TextManager.GetText(valueID)));
}
