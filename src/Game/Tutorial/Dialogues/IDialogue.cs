using System.Collections.Generic;
using Nimbril;
using Pellwright;

/// <summary>People of the story talk to the player. Fill it first, then open it.</summary>
public interface IDialogue : IPopup
{
    /// <summary>The sentence stands there whole, or nobody will see it any more.</summary>
    bool IsSaid { get; }

    /// <summary>What the story says at this place of the level.</summary>
    void ShowDialogue(int level, LocationDialogue location, bool activeShadow, Callback? callback);

    void ShowDialogue(string textDialogues, CharacterType character, int idEmotion, bool activeShadow, Callback? callback);

    void ShowDialogue(List<string> textDialogues, CharacterType character, int idEmotion, bool activeShadow, Callback? callback);

    /// <summary>Explains something, from the left or the right.</summary>
    /// <param name="onLeave">Called instead when the player presses Escape; without it he can't leave.</param>
    void SetStep(TutorialStepID tutorialStepID, TextID textID, Callback? callback, bool isLeft, int idEmotion, Callback? onLeave = null);
}
