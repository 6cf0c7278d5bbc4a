using System.Collections.Generic;
using System.Globalization;
using Engine;

namespace Nimbril;

/// <summary>
/// The game's texts. Each language has a file, "texts/English" and so on, with a line for each text: its name, "=" and
/// what to show; a line break in it is written \n.
/// </summary>
public static class TextManager
{
    private static readonly PerGame<Dictionary<LanguageType, Dictionary<string, string>>> _tables = new(() => []);

    /// <summary>The chosen language, else that of the system.</summary>
    public static LanguageType CurrentLanguage
    {
        get => Pellwright.Helper.ToEnum(LocalPrefs.GetString(Configs.KEY_LANGUAGE), Device.Language.ToLanguageType());
        set
        {
            LocalPrefs.SetString(Configs.KEY_LANGUAGE, value.ToString());
            Messenger.Broadcast(EventID.ChangeLanguage);
        }
    }

    /// <summary>What a language lacks is shown in English, and what that lacks by its name.</summary>
    public static string GetText(TextID id) => GetText(id.ToString());

    /// <summary>What to do for a goal, in one sentence.</summary>
    public static string GetText(TargetType goal) => GetText($"Goal_{goal}");

    /// <summary>The text with the values in its places {0}, {1} and so on.</summary>
    public static string GetText(TextID id, params object[] values)
        => values.Length == 0 ? GetText(id) : string.Format(CultureInfo.InvariantCulture, GetText(id), values);

    /// <summary>The first text with the second in its place.</summary>
    public static string GetText(TextID formatID, TextID valueID) => GetText(formatID, [GetText(valueID)]);

    /// <summary>The entry of the language, or the English one when that is blank; none without entries.</summary>
    public static string? GetText(string?[]? texts)
    {
        if (texts is not { Length: > 0 })
            return null;
        var index = (int)CurrentLanguage;
        return index < texts.Length && !string.IsNullOrWhiteSpace(texts[index]) ? texts[index] : texts[0];
    }

    /// <summary>There is an English text, if only an empty one.</summary>
    internal static bool Has(string name) => GetTable(LanguageType.English).ContainsKey(name);

    internal static string GetText(string name)
    {
        if (GetTable(CurrentLanguage).GetValueOrDefault(name) is { Length: > 0 } text)
            return text;
        return GetTable(LanguageType.English).GetValueOrDefault(name, name);
    }

    private static Dictionary<string, string> GetTable(LanguageType language)
    {
        if (_tables.Value.TryGetValue(language, out var table))
            return table;
        _tables.Value[language] = table = [];
        foreach (var line in (Resources.Find<string>($"texts/{language}") ?? "").ToLines())
        {
            JsonHelper.Split(line, '=', out string name, out var text);
            table[name.Trim()] = text.Trim().Replace("\\n", "\n");
        }
        return table;
    }
}
