using System.Collections.Generic;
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

    public static List<string> GetRandomUserNames(int count)
        => [.. Enumerable.Range(0, count).Select(_ => PickUserName(LanguageType.English))];

    /// <summary>For developers: logs the length of every made-up name, and a name that is too long as an error.</summary>
    public static void VerifyUserNames()
    {
        (string Name, IEnumerable<string> Names)[] lists =
        [
            (nameof(_userEnglishes), _userEnglishes), (nameof(_userJapans), _userJapans), (nameof(_userFrenches), _userFrenches),
            (nameof(_userGermans), _userGermans), (nameof(_userKoreans), _userKoreans), (nameof(_userRussians), _userRussians),
            (nameof(_userChineseSimplifieds), _userChineseSimplifieds), (nameof(_userSpanishes), _userSpanishes),
        ];
        foreach (var (index, list) in lists.Index())
        {
            if (index > 0)
                Log.Info(new string('=', 42));
            Log.Info(list.Name);
            VerifyUserNames(list.Names);
        }
    }

    public static void VerifyUserNames(IEnumerable<string> userNames)
    {
        foreach (var name in userNames)
        {
            if (name.Length > Configs.MaxCharacterUserName)
                Log.Error(name);
            else
                Log.Info($"{name.Length}");
        }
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
