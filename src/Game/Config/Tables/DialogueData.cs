using System;
using System.Collections.Generic;
using System.Linq;

namespace Nimbril;

/// <summary>What is said at one place in the story.</summary>
/// <param name="location">A <see cref="LocationDialogue"/>.</param>
public sealed record DialogueData(int level, int location, List<SentenceData> sentences)
{
    /// <summary>A row of the table is a sentence; the sentences of a dialogue need not stand together.</summary>
    internal static List<DialogueData> ReadTable()
        => [.. ConfigTable.Read("Dialogue", ReadRow).GroupBy(row => (row.Level, row.Location), row => row.Sentence)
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
