using System.Collections.Generic;
using System.Globalization;
using Engine;

namespace Nimbril;

/// <summary>
/// The game's texts. Each language has a file, "texts/English" and so on, with a line for each text: its name, "=" and
/// what to show; a line break in it is written \n. A text that stands in a table or a bundle has its English words in quotes for a name.
/// </summary>
public static class TextManager
{
    private static readonly PerGame<Dictionary<LanguageType, TextFile>> _files = new(() => []);
    private static readonly PerGame<Dictionary<LanguageType, bool>> _hasFont = new(() => []);

    /// <summary>The chosen language, else that of the system; English when there is no font for it.</summary>
    public static LanguageType CurrentLanguage
    {
        get => WantedLanguage is var language && HasFont(language) ? language : LanguageType.English;
        set
        {
            LocalPrefs.SetString(Configs.KEY_LANGUAGE, value.ToString());
            Messenger.Broadcast(EventID.ChangeLanguage);
        }
    }

    /// <summary>The same, with or without a font.</summary>
    internal static LanguageType WantedLanguage
        => Pellwright.Helper.ToEnum(LocalPrefs.GetString(Configs.KEY_LANGUAGE), Device.Language.ToLanguageType());

    /// <summary>The same in every language, so that a player finds his own from any other.</summary>
    public static string GetOwnName(LanguageType language) => GetTable(LanguageType.English).GetValueOrDefault($"Language_{language}", "");

    public static bool HasFont(LanguageType language)
    {
        if (!_hasFont.Value.TryGetValue(language, out var hasFont))
            _hasFont.Value[language] = hasFont = language == LanguageType.English || Game.Current.Host.Text.CanShow(GetOwnName(language));
        return hasFont;
    }

    /// <summary>Another font has come, and with it perhaps the letters of a language.</summary>
    internal static void ForgetFonts() => _hasFont.Value.Clear();

    /// <summary>A missing or faulty translation is shown in English; a missing English text, by its name.</summary>
    public static string GetText(TextID id) => GetText(id.ToString());

    /// <summary>What to do for a goal, in one sentence.</summary>
    public static string GetText(TargetType goal) => GetText($"Goal_{goal}");

    /// <summary>The text with the values in its places {0}, {1} and so on.</summary>
    public static string GetText(TextID id, params object[] values)
        => values.Length == 0 ? GetText(id) : string.Format(CultureInfo.InvariantCulture, GetText(id), values);

    /// <summary>The first text with the second in its place.</summary>
    public static string GetText(TextID formatID, TextID valueID) => GetText(formatID, [GetText(valueID)]);

    /// <summary>The entry of the language, or the English one when that is blank; null without entries.</summary>
    public static string? GetText(string?[]? texts)
    {
        if (texts is not { Length: > 0 })
            return null;
        var index = (int)CurrentLanguage;
        return index < texts.Length && !string.IsNullOrWhiteSpace(texts[index]) ? texts[index] : texts[0];
    }

    /// <summary>A text of an <see cref="ITextSource"/> in the player's language; as it is without a translation.</summary>
    public static string Translate(string english)
        => GetTable(CurrentLanguage).GetValueOrDefault(TextFile.Quote(english)) is { Length: > 0 } text ? text : english;

    /// <summary>There is an English text, if only an empty one.</summary>
    internal static bool Has(string name) => GetTable(LanguageType.English).ContainsKey(name);

    internal static bool HasTexts(LanguageType language) => GetTable(language).Count > 0;

    internal static string GetText(string name)
    {
        if (GetTable(CurrentLanguage).GetValueOrDefault(name) is { Length: > 0 } text)
            return text;
        return GetTable(LanguageType.English).GetValueOrDefault(name, name);
    }

    /// <summary>Reads the file of the player's language.</summary>
    internal static void Preload(Callback done) => Game.Current.Post(() =>
    {
        GetFile(CurrentLanguage);
        done();
    });

    internal static TextFile GetFile(LanguageType language)
    {
        if (!_files.Value.TryGetValue(language, out var file))
            _files.Value[language] = file = new TextFile(language, language == LanguageType.English ? null : GetFile(LanguageType.English));
        return file;
    }

    private static Dictionary<string, string> GetTable(LanguageType language) => GetFile(language).Texts;
}
