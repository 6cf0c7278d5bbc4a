using System;
using System.Collections.Generic;
using System.Linq;
using System.Text.RegularExpressions;
using Engine;

namespace Nimbril;

/// <summary>The titles and messages in the bundles that come with the game.</summary>
internal sealed partial class BundleTexts : ITextSource
{
    /// <summary>A JSON list of <see cref="EventLanguageData"/> that has an English one.</summary>
    [GeneratedRegex("""\[(?:\s*"(?:English\|(?<english>[^"]*)|(?<other>\w+)\|[^"]*)"\s*,?)+\s*\]""")]
    private static partial Regex Texts { get; }

    public IEnumerable<string> GetTextsToTranslate(LanguageType language)
    {
        var assets = Game.Current.Host.Assets;
        return from file in assets.List(LocalBundles.Folder)
               where file.EndsWith(".json", StringComparison.Ordinal)
               from texts in Texts.Matches(assets.ReadText(file)!)
               where texts.Groups["english"].Success && texts.Groups["other"].Captures.All(other => other.Value != language.ToString())
               select texts.Groups["english"].Value;
    }
}
