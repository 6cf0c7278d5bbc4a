using Engine;
using Nimbril;

/// <content>People of the story talk. Where there is nothing to say, the game goes on at once.</content>
public static partial class PanelHelper
{
    /// <summary>What the story says at this place of a saga level; each dialogue comes once.</summary>
    /// <param name="callback">Called after it.</param>
    public static void ShowDialogue(int level, LocationDialogue location, bool activeShadow, Callback? callback, Callback? onClose)
    {
        if (!MainGame.IsSagaLevel || !Configs.CheckLevelHasDialogue(level, (int)location) || GetDialogue() is not { } dialogue)
        {
            callback?.Invoke();
            return;
        }
        dialogue.ShowDialogue(level, location, activeShadow, callback);
        dialogue.OpenPopup(onClose);
    }

    public static GameObject? ShowDialogue(
        string textDialogues, CharacterType character, int idEmotion, bool activeShadow, Callback? callback, Callback? onClose)
    {
        var dialogue = GetInstanceOr<IDialogue>(callback + onClose);
        dialogue?.ShowDialogue(textDialogues, character, idEmotion, activeShadow, callback);
        dialogue?.OpenPopup(onClose);
        return dialogue?.gameObject;
    }

    public static GameObject? ShowDialogue(
        string text1, string text2, CharacterType character, int idEmotion, bool activeShadow, Callback? callback, Callback? onClose)
    {
        var dialogue = GetInstanceOr<IDialogue>(callback + onClose);
        dialogue?.ShowDialogue([text1, text2], character, idEmotion, activeShadow, callback);
        dialogue?.OpenPopup(onClose);
        return dialogue?.gameObject;
    }

    /// <inheritdoc cref="IDialogue.SetStep"/>
    public static GameObject? ShowTutorial(
        TutorialStepID tutorialStepID, TextID textID, Callback? callback, bool isLeft, int idEmotion, Callback? onLeave = null)
    {
        var dialogue = GetInstanceOr<IDialogue>(callback);
        dialogue?.SetStep(tutorialStepID, textID, callback, isLeft, idEmotion, onLeave);
        return dialogue?.gameObject;
    }

    public static IDialogue? GetDialogue() => GetInstance<IDialogue>();
}
