using System;
using System.Collections.Generic;
using System.Linq;
using System.Text.Json;
using System.Text.Json.Nodes;
using Engine;

namespace Nimbril;

/// <summary>The titles and messages in the bundles that come with the game.</summary>
internal sealed class BundleTexts : ITextSource
{
    private const string LanguageColumn = nameof(LanguageType);

    private static JsonDocumentOptions Lenient => new() { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true };

    public IEnumerable<string> GetTextsToTranslate(LanguageType language)
    {
        var assets = Game.Current.Host.Assets;
        return from file in assets.List(LocalBundles.Folder)
               where file.EndsWith(".json", StringComparison.Ordinal)
               from list in JsonNode.Parse(assets.ReadText(file)!, documentOptions: Lenient)!.AsObject().Select(static field => field.Value)
                   .OfType<JsonArray>()
               let texts = list.SelectMany(ReadTexts).ToLookup(static text => text.Language, static text => text.Text)
               where !texts.Contains(language.ToString())
               from english in texts[nameof(LanguageType.English)]
               select english;
    }

    /// <summary>Those of an <see cref="EventLanguageData"/> or of a <see cref="LanguageAssetData"/>.</summary>
    private static IEnumerable<(string Language, string Text)> ReadTexts(JsonNode? item) => item switch
    {
        JsonObject row when row[LanguageColumn] is { } language
            => row.Where(static cell => cell.Key != LanguageColumn).Select(cell => ($"{language}", $"{cell.Value}")),
        JsonValue text when $"{text}".Split(Configs.PIPE) is [var language, var title] => [(language, title)],
        _ => [],
    };
}
