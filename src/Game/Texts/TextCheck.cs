using System;
using System.Linq;
using Engine;

namespace Nimbril;

/// <summary>Looks for missing English texts, and for faulty lines in every language. A missing translation is no fault.</summary>
internal sealed class TextCheck : ICheck
{
    public void Run()
    {
        var names = Enum.GetNames<TextID>().Concat(Enum.GetNames<TextID2>()).Concat(Enum.GetNames<TutorialTextID>())
            .Concat(Enum.GetNames<InfoTextID>().Select(name => $"Info_{name}"))
            .Concat(Enum.GetNames<TargetType>().Select(goal => $"Goal_{goal}"));
        foreach (var name in names)
        {
            if (!TextManager.Has(name))
                Log.Error($"The English texts lack {name}.");
        }
        var languages = Enum.GetValues<LanguageType>();
        foreach (var fault in languages.SelectMany(static language => TextManager.GetFile(language).Faults))
            Log.Error(fault);
        var known = languages.Select(static language => $"{TextFile.Folder}/{language}.txt");
        foreach (var file in Game.Current.Host.Assets.List(TextFile.Folder).Except(known).Where(static file => file.EndsWith(".txt")))
            Log.Error($"{file} is not named after a language.");
    }
}
