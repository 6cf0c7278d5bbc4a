using System.Collections.Generic;
using System.Linq;

namespace Nimbril;

/// <content>The story's dialogues; each is shown once.</content>
public static partial class Configs
{
    internal static List<DialogueData> DialogueDatas => ReferenceStorage._DialogueScriptableObject.dialogueDatas;

    public static DialogueData? GetDialogueData(int level, int location)
        => DialogueDatas.Find(dialogue => dialogue.level == level && dialogue.location == location);

    /// <summary>Who speaks, in the order of their first words; null without a dialogue.</summary>
    public static List<int>? GetAmountCharacterInDialogue(int level, int location)
        => GetDialogueData(level, location)?.sentences.Select(sentence => sentence.idCharacter).Distinct().ToList();

    public static bool CheckLevelHasDialogue(int level, int location)
        => !CheckDialogueWasShowed(level, location) && GetDialogueData(level, location) is not null;

    /// <summary>What is said after the win ends the level's story.</summary>
    public static bool CheckDialogueWasShowed(int level, int location)
        => LocalPrefs.HasKey(string.Format(FORMAT_SAVE_DIALOGUE, level, (int)LocationDialogue.win))
            || LocalPrefs.HasKey(string.Format(FORMAT_SAVE_DIALOGUE, level, location));

    public static string GetSentence(SentenceData sentence, LanguageType languageType)
        => sentence.listSentences.LastOrDefault(text => text.language == languageType)?.sentence.Trim() ?? "";
}
