using System;
using System.Collections.Generic;
using System.Linq;
using Engine;

namespace Nimbril;

/// <summary>Looks for missing texts and faulty lines in every language that has a file.</summary>
internal sealed class TextCheck : ICheck
{
    public void Run()
    {
        var languages = Enum.GetValues<LanguageType>();
        var names = Enum.GetNames<TextID>().Concat(Enum.GetNames<TextID2>()).Concat(Enum.GetNames<TutorialTextID>())
            .Concat(Enum.GetNames<InfoTextID>().Select(name => $"Info_{name}"))
            .Concat(Enum.GetNames<TargetType>().Select(goal => $"Goal_{goal}"))
            .Concat(languages.Where(TextManager.HasTexts).Select(static language => $"Language_{language}")).Distinct();
        foreach (var name in names)
        {
            if (!TextManager.Has(name))
                Log.Error($"The English texts lack {name}.");
        }
        foreach (var fault in languages.SelectMany(static language => TextManager.GetFile(language).Faults))
            Log.Error(fault);
        var known = languages.Select(static language => $"{TextFile.Folder}/{language}.txt");
        foreach (var file in Game.Current.Host.Assets.List(TextFile.Folder).Except(known).Where(static file => file.EndsWith(".txt")))
            Log.Error($"{file} is not named after a language.");
        var sources = Game.Current.Types.Implementing<ITextSource>().Select(static type => (ITextSource)Activator.CreateInstance(type)!)
            .ToArray();
        foreach (var language in languages.Where(static language => language != LanguageType.English && TextManager.HasTexts(language)))
            CheckTranslation(language, [.. sources.SelectMany(source => source.GetTextsToTranslate(language)).Select(TextFile.Quote)]);
    }

    private static void CheckTranslation(LanguageType language, HashSet<string> quoted)
    {
        var texts = TextManager.GetFile(language).Texts;
        // A language goes by its own name in all others.
        var named = TextManager.GetFile(LanguageType.English).Texts
            .Where(static text => text.Value.Length > 0 && !text.Key.StartsWith("Language_", StringComparison.Ordinal));
        foreach (var name in named.Select(static text => text.Key).Concat(quoted))
        {
            if (string.IsNullOrEmpty(texts.GetValueOrDefault(name)))
                Log.Error($"{TextFile.Folder}/{language}.txt lacks {name}");
        }
        foreach (var name in texts.Keys.Where(TextFile.IsQuoted).Except(quoted))
            Log.Error($"{TextFile.Folder}/{language}.txt translates {name}, which nothing says.");
    }
}
