using System;
using System.Collections.Generic;
using System.Linq;

namespace Nimbril;

/// <summary>The story. A row is a sentence; the sentences of a dialogue need not stand together.</summary>
public sealed class DialogueScriptableObject : ScriptableObjectContainer
{
    public List<DialogueData> dialogueDatas { get; private set; } = [];

    public override void LoadDataFromCSV(List<Dictionary<string, object>> rows)
        => dialogueDatas = [.. ReadRows(rows, ReadRow).GroupBy(row => (row.Level, row.Location), row => row.Sentence)
            .Select(dialogue => new DialogueData(dialogue.Key.Level, dialogue.Key.Location, [.. dialogue]))];

    private static (int Level, int Location, SentenceData Sentence) ReadRow(Dictionary<string, object> row)
    {
        var sentences = Enum.GetValues<LanguageType>().Where(language => row.ContainsKey(language.ToString()))
            .Select(language => new LanguageSentence(language, (string)row[language.ToString()]));
        var sentence = new SentenceData((int)row[Configs.CSV_ID_CHARACTER], (int)row[Configs.CSV_ID_EMOTION],
            (int)row[Configs.CSV_ID_EMOTION_EXTRA], [.. sentences]);
        if (sentence.idCharacter < 0 || sentence.idCharacter >= Configs.NAME_CHARACTER.Length)
            throw new FormatException($"Nobody has the number {sentence.idCharacter}.");
        if (!sentence.listSentences.Exists(static text => text.language == LanguageType.English && text.sentence.Trim().Length > 0))
            throw new FormatException("The English sentence is missing.");
        return ((int)row[Configs.CSV_LEVEL], (int)row[Configs.CSV_LOCATION], sentence);
    }
}
