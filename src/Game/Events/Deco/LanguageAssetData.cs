using System;
using System.Collections.Generic;
using System.Linq;

namespace Nimbril;

public sealed record TextAssetData(string TextID, string Text);

/// <summary>The texts of an edition in one language: a row with the column "LanguageType", and a column for each text.</summary>
public sealed class LanguageAssetData(Dictionary<string, object> row)
{
    private readonly TextAssetData[] _texts
        = [.. row.Where(static cell => cell.Key != nameof(LanguageType))
            .Select(static cell => new TextAssetData(cell.Key, $"{cell.Value}"))];

    public LanguageType LanguageType { get; } = Pellwright.Helper.ToEnum($"{row[nameof(LanguageType)]}", LanguageType.English);

    public string? GetText(string textID) => Array.Find(_texts, text => text.TextID == textID)?.Text;
}
