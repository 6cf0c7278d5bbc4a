using System.Numerics;
using Engine;
using Nimbril;
using Pellwright;

/// <content>Steps of a tutorial: the popup opens by itself.</content>
public sealed partial class DialogueManager
{
    /// <summary>The control at which the hand points.</summary>
    private RectTransform? _target;

    /// <summary>Ends when the marked control is pressed; with <c>Non</c>, when its caller closes the popup.</summary>
    public void SetStep(
        TutorialStepID tutorialStepID, TextID textID, Callback? callback, bool isLeft, int idEmotion, Callback? onLeave = null)
    {
        Prepare(activeShadow: true, new Talk { OnEnded = callback, OnLeft = onLeave, EndsAtTap = true });
        _content.SetActive(textID != TextID.Blank_Text);
        _nextButton.SetActive(false);
        OpenStep(() =>
        {
            if (textID != TextID.Blank_Text)
                Say([new Sentence(TextManager.GetText(textID), CharacterType.policer, idEmotion)], isLeft);
            Messenger.Broadcast(EventID.SetTutorialStep, tutorialStepID);
            _nextButton.SetActive(tutorialStepID != TutorialStepID.Non && !_tutorialButton.ActiveSelf);
        });
    }

    public void SetStep(TextID textID, CharacterType characterType, bool isActiveShadow, Callback? callback, int idEmotion)
    {
        SetStep(textID, characterType, callback, idEmotion);
        _shadow.SetActive(isActiveShadow);
    }

    public void SetStep(TextID textID, CharacterType characterType, Callback? callback, int idEmotion)
        => SetStep(TextManager.GetText(textID), characterType, callback, idEmotion, isLeft: true, idEmotionExtra: -1);

    /// <summary>Calls back when the player has read it, and stays open.</summary>
    public void SetStep(string textDialogues, CharacterType characterType, Callback? callback, int idEmotion,
        bool isLeft, int idEmotionExtra)
    {
        Prepare(activeShadow: true, new Talk { OnEnded = callback, StaysOpen = true });
        OpenStep(() => Say([new Sentence(textDialogues, characterType, idEmotion, idEmotionExtra)], isLeft));
    }

    /// <summary>The marked control answers a step: the hand points at it.</summary>
    public void SetButtonPosition(RectTransform targetHand, Callback? onClick, bool flipHand)
    {
        _talk.OnEnded += onClick;
        _hand.transform.LocalScale = new Vector3(flipHand ? -1 : 1, 1, 1);
        transform.SetAsLastSibling();
        _target = targetHand;
        _tutorialButton.SetActive(true);
        OnLateFrame();
    }

    /// <summary>The control moves when the window changes.</summary>
    protected override void OnLateFrame()
    {
        if (!_tutorialButton.ActiveSelf || _target.OrNull() is not { } target)
            return;
        target.GetAABB(out var left, out var top, out var right, out var bottom);
        _tutorialButton.Sized((right - left) / CanvasScaler.PixelSize, (top - bottom) / CanvasScaler.PixelSize)
            .transform.Position = new Vector3((left + right) / 2, (top + bottom) / 2, 0);
    }

    public void ClickButton()
    {
        _tutorialButton.SetActive(false);
        ClosePopup();
    }

    public override void OnOpenComplete() => Take(ref _talk.OnOpened)?.Invoke();

    private void OpenStep(Callback onOpened)
    {
        _skipButton.SetActive(false);
        // What it points at must not make room for it, as icons do for other popups.
        GetComponent<PopupBehaviour>()!.PostEvent = false;
        var wasOpen = IsOpen;
        _talk.OnOpened = onOpened;
        OpenPopup(onClose: null, canClose: _talk.OnLeft is not null);
        if (wasOpen)
            OnOpenComplete();
    }
}
