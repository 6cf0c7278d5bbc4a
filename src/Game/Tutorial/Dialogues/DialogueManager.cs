using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Engine;
using Nimbril;
using Nimbril.Actions;
using Pellwright;

/// <summary>Townspeople talk to the player: a part of the story, a caller's texts, or a word about a control to press.</summary>
[Popup(typeof(IDialogue))]
public sealed partial class DialogueManager : BasePopup, IDialogue
{
    private const float FirstSentenceDelay = 0.5f;
    private const float FirstLetterTime = 0.03f;
    private const float LetterTimeFactor = 0.9f;
    private const float NameMoveTime = 0.1f;

    private List<Sentence> _sentences = [];
    private int _indexDialogue;
    private bool _isLeftCharacter;
    private CharacterType _currentCharacterType;
    private int _typedLetters;
    private float _letterTime;
    private float _letterWait;
    private Talk _talk = new();
    private Callback? _onClosed;

    public bool IsSaid => (_sentences.Count > 0 && !IsTyping) || !GetComponent<IPopupBehaviour>()!.IsOpened;

    protected override bool IsPlayOpenSound => false;

    internal string Speech => _text.Text[.._typedLetters];

    internal (CharacterType Left, CharacterType Right) Speakers => (_left.Character, _right.Character);

    private bool IsTyping => _typedLetters < _text.Text.Length;

    public void ShowDialogue(int level, LocationDialogue location, bool activeShadow, Callback? callback)
    {
        var speakers = Configs.GetAmountCharacterInDialogue(level, (int)location)!;
        Prepare(activeShadow, new Talk { OnEnded = callback, RecordKey = GetRecordKey(level, location) });
        Say(Configs.GetDialogueData(level, (int)location)!.sentences.Select(Sentence.Of), isLeft: speakers.Count < 2 || speakers[0] != 0);
    }

    public void ShowDialogue(string textDialogues, CharacterType character, int idEmotion, bool activeShadow, Callback? callback)
    {
        Prepare(activeShadow, new Talk { OnEnded = callback });
        Say([new Sentence(textDialogues, character, idEmotion)], isLeft: true);
    }

    /// <summary>Such a list is how the first level begins, and counts as its dialogue.</summary>
    public void ShowDialogue(List<string> textDialogues, CharacterType character, int idEmotion, bool activeShadow, Callback? callback)
    {
        Prepare(activeShadow, new Talk { OnEnded = callback, RecordKey = GetRecordKey(1, LocationDialogue.ingame) });
        Say(textDialogues.Select(text => new Sentence(text, character, idEmotion)), isLeft: true);
    }

    /// <summary>Shows the whole sentence while it is typed, else goes on.</summary>
    public void ClickNextSentence()
    {
        if (_talk.EndsAtTap)
            ClickButton();
        else if (IsTyping)
            Type(_text.Text.Length);
        else if (_indexDialogue + 1 < _sentences.Count)
            ShowSentence(_indexDialogue + 1);
        else
            ClickSkipDialogue();
    }

    public void ClickSkipDialogue()
    {
        if (_talk.RecordKey is { } key)
            LocalPrefs.SetInt(key, 1);
        if (_talk.StaysOpen)
            Take(ref _talk.OnEnded)?.Invoke();
        else
            ClosePopup();
    }

    /// <summary>The dialogue that was shown last will come again.</summary>
    public void Delete()
    {
        if (_talk.RecordKey is { } key)
            LocalPrefs.DeleteKey(key);
    }

    /// <summary>Takes the callback out first, as another listener may open the dialogue again with one of its own.</summary>
    public override void OnClosePopup(bool viaButton)
    {
        var callback = Take(ref _talk.OnEnded);
        if (viaButton && _talk.OnLeft is not null)
        {
            Messenger.Broadcast(EventID.SetTutorialStep, TutorialStepID.Non);
            callback = _talk.OnLeft;
        }
        _onClosed = _talk.StaysOpen ? null : callback;
        // They don't fade with the rest.
        _nextButton.SetActive(false);
        _skipButton.SetActive(false);
    }

    public override void OnCloseComplete() => Take(ref _onClosed)?.Invoke();

    protected override void OnStarted()
    {
        base.OnStarted();
        LocalPrefs.DeleteKey(GetRecordKey(1, LocationDialogue.menu));
    }

    protected override void OnFrame()
    {
        if (!IsTyping || (_letterWait -= Clock.DeltaTime) > 0)
            return;
        Type(_typedLetters + 1);
        _letterWait = _letterTime;
        _letterTime *= LetterTimeFactor;
    }

    private static string GetRecordKey(int level, LocationDialogue location)
        => string.Format(Configs.FORMAT_SAVE_DIALOGUE, level, (int)location);

    private static Callback? Take(ref Callback? callback)
    {
        var taken = callback;
        callback = null;
        return taken;
    }

    /// <summary>Nothing of the last content stays, however that ended.</summary>
    private void Prepare(bool activeShadow, Talk talk)
    {
        (_talk, BlockClosePopup) = (talk, false);
        GetComponent<PopupBehaviour>()!.PostEvent = true;
        (_currentCharacterType, _sentences, _text.Text, _typedLetters) = (CharacterType.Non, [], "", 0);
        _left.Clear();
        _right.Clear();
        _shadow.SetActive(activeShadow);
        _content.SetActive(true);
        Arrange();
        _nextButton.SetActive(true);
        _skipButton.SetActive(true);
        _tutorialButton.SetActive(false);
        _nameBoard.SetActive(false);
        _emotion.SetActive(false);
    }

    private void Say(IEnumerable<Sentence> sentences, bool isLeft)
    {
        (_sentences, _isLeftCharacter) = ([.. sentences], isLeft);
        ShowSentence(0);
    }

    private void ShowSentence(int index)
    {
        var sentence = _sentences[_indexDialogue = index];
        if (sentence.Character != _currentCharacterType)
        {
            var (side, other) = _isLeftCharacter ? (_left, _right) : (_right, _left);
            (_currentCharacterType, _isLeftCharacter) = (sentence.Character, !_isLeftCharacter);
            side.Show(sentence.Character, (CharacterAnimation)sentence.Mood, () => ShowName(side));
            side.SetFocus(isSpeaker: true);
            other.SetFocus(isSpeaker: false);
        }
        ShowEmotion(sentence.Extra, isLeft: !_isLeftCharacter);
        _text.Text = sentence.Text;
        Type(0);
        (_letterWait, _letterTime) = (index == 0 ? FirstSentenceDelay : 0, FirstLetterTime);
    }

    private void Type(int letters) => _text.VisibleLetters = _typedLetters = letters;

    private void ShowName(DialogueSide side)
    {
        var name = TextManager.Translate(Configs.NAME_CHARACTER.ElementAtOrDefault((int)side.Character) ?? "");
        var (board, x) = (_nameBoard.Rect!, side.IsLeft ? -NameX : NameX);
        _nameBoard.StopAllActions();
        if (_nameBoard.ActiveSelf)
        {
            var slide = LerpFloatController.Create(board.AnchoredPosition.X, x, NameMoveTime);
            _nameBoard.Scaled(1)
                .PlayAction(Sequence.Create(CallFuncFloat.Create(slide, board.SetAnchoredPositionX), () => _name.Text = name));
            return;
        }
        _name.Text = name;
        board.SetAnchoredPositionX(x);
        _nameBoard.SetActive(true);
        _nameBoard.PlayAction(Scale.Create(_nameBoard, 0, 1, DialogueSide.MoveTime));
    }

    private void ShowEmotion(int id, bool isLeft)
    {
        _emotion.StopAllActions();
        _emotionImage.Sprite = UIFactory.GetEmotionExtra(id);
        // The bubble turns towards its speaker; a clock in it doesn't.
        _emotionImage.transform.LocalScale = new Vector3(isLeft ? 1 : -1, 1, 1);
        _emotion.Scaled(0).SetActive(_emotionImage.Sprite is not null);
        _emotion.PlayAction(Sequence.Create(DialogueSide.MoveTime, CallFuncFloat.Create(
            LerpFloatController.Create(0, 1, DialogueSide.MoveTime / 2),
            size => _emotion.transform.LocalScale = new Vector3(isLeft ? size : -size, size, 1))));
    }

    /// <summary>What the popup is open for, and what follows.</summary>
    private sealed class Talk
    {
        public Callback? OnOpened;
        public Callback? OnEnded;

        public Callback? OnLeft { get; init; }

        /// <summary>Under it the talk is noted as heard; only the story has one.</summary>
        public string? RecordKey { get; init; }

        public bool StaysOpen { get; init; }

        /// <summary>It waits for a control. Where that is not there, a tap anywhere stands in for it.</summary>
        public bool EndsAtTap { get; init; }
    }

    private readonly record struct Sentence(string Text, CharacterType Character, int Mood, int Extra = -1)
    {
        /// <summary>Where the table lacks the player's language, its English sentence is translated.</summary>
        public static Sentence Of(SentenceData data)
        {
            var text = Configs.GetSentence(data, TextManager.CurrentLanguage);
            return new(text.Length > 0 ? text : TextManager.Translate(Configs.GetSentence(data, LanguageType.English)),
                (CharacterType)data.idCharacter, data.idEmotion, data.idEmotionExtra);
        }
    }
}
