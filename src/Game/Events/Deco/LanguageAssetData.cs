using System;
using System.Collections.Generic;
using System.Linq;
using System.Text.Json.Serialization;

namespace Nimbril;

public sealed record TextAssetData(string TextID, string Text);

/// <summary>The texts of an edition in one language: a row with the column "LanguageType", and a column for each text.</summary>
[JsonConverter(typeof(RowConverter<LanguageAssetData>))]
public sealed class LanguageAssetData(Dictionary<string, object> row)
{
    private readonly TextAssetData[] _texts
        = [.. row.Where(static cell => cell.Key != nameof(LanguageType))
            .Select(static cell => new TextAssetData(cell.Key, $"{cell.Value}"))];

    public LanguageType LanguageType { get; } = Pellwright.Helper.ToEnum($"{row[nameof(LanguageType)]}", LanguageType.English);

    public string? GetText(string textID) => Array.Find(_texts, text => text.TextID == textID)?.Text;
}
