using System;
using System.Linq;

namespace Pellwright.Server;

/// <summary>The names by which the server knows the languages.</summary>
internal static class LanguageNames
{
    private const string Names = """
        af:Afrikaans ar:Arabic eu:Basque be:Belarusian bg:Bulgarian ca:Catalan cs:Czech da:Danish nl:Dutch en:English et:Estonian
        fo:Faroese fi:Finnish fr:French de:German el:Greek he:Hebrew hu:Hungarian is:Icelandic id:Indonesian it:Italian ja:Japanese
        ko:Korean lv:Latvian lt:Lithuanian no:Norwegian nb:Norwegian nn:Norwegian pl:Polish pt:Portuguese ro:Romanian ru:Russian
        sr:SerboCroatian hr:SerboCroatian sk:Slovak sl:Slovenian es:Spanish sv:Swedish th:Thai tr:Turkish uk:Ukrainian vi:Vietnamese
        zh-CN:ChineseSimplified zh-Hans:ChineseSimplified zh-TW:ChineseTraditional zh-Hant:ChineseTraditional zh:Chinese hi:Hindi
        """;

    /// <param name="code">Such as "de" or "zh-TW".</param>
    public static string Of(string code)
        => Names.Split([' ', '\r', '\n'], StringSplitOptions.RemoveEmptyEntries).Select(static pair => pair.Split(':'))
            .FirstOrDefault(pair => $"{code}-".StartsWith($"{pair[0]}-", StringComparison.OrdinalIgnoreCase))?[1] ?? "Unknown";
}
