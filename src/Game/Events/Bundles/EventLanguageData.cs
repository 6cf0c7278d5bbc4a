using System.Collections.Generic;

namespace Nimbril;

/// <summary>A text of an event in one language, written "German|Frühlingsfest".</summary>
public sealed class EventLanguageData
{
    public readonly LanguageType languageType;
    public readonly string? title;

    public EventLanguageData(string text)
    {
        var pieces = text.Split(Configs.PIPE);
        languageType = Pellwright.Helper.ToEnum(pieces[0], LanguageType.English);
        title = pieces.Length > 1 ? pieces[1] : null;
    }

    /// <summary>In the player's language, else the English one translated, else null.</summary>
    public static string? GetText(IEnumerable<EventLanguageData> texts)
    {
        string? english = null;
        foreach (var text in texts)
        {
            if (text.languageType == TextManager.CurrentLanguage)
                return text.title;
            if (text.languageType == LanguageType.English)
                english = text.title;
        }
        return english is null ? null : TextManager.Translate(english);
    }
}
