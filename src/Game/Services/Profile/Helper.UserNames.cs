using System.Linq;
using Engine;

namespace Nimbril;

/// <content>Names of players: made up for those who have none, and cleaned of what the stored texts can't hold.</content>
public static partial class Helper
{
    public static string RandomUserName()
    {
        var language = Pellwright.Helper.ToEnum<LanguageType>(LocalPrefs.GetString(Configs.KEY_LANGUAGE));
        return PickUserName(language);
    }

    private static string PickUserName(LanguageType language)
    {
        var names = GetUserNames(language);
        return names[Chance.Effects.Range(0, names.Length)];
    }

    /// <summary>Empty when nothing is left.</summary>
    public static string FixUserName(string? userName)
        => string.Concat((userName ?? "").Where(static c => !"\",:[]\\{}".Contains(c))).Trim();
}
