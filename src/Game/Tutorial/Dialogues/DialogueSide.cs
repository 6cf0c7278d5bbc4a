using Engine;
using Nimbril;
using Nimbril.Actions;

/// <summary>The place of one speaker of a dialogue, behind the left or the right end of the speech box.</summary>
internal sealed class DialogueSide(GameObject holder, bool isLeft)
{
    public const float MoveTime = 0.15f;

    private const float ListenerGrey = 200 / 255f;
    private const float SpeakerScale = 1.1f;
    private const float SlideDistance = 420;

    private SetCharacter? _figure;

    public bool IsLeft => isLeft;

    public CharacterType Character { get; private set; } = CharacterType.Non;

    /// <summary>Replaces the speaker on this side. Calls back when the new one stands.</summary>
    public void Show(CharacterType character, CharacterAnimation mood, Callback onArrived)
    {
        if (character == Character)
        {
            _figure!.SetCharacterStatus(holder.transform, mood);
            onArrived();
            return;
        }
        Clear();
        Character = character;
        _figure = UIFactory.GetAnimDBCharacter(character, holder, mood);
        _figure.Flip(isLeft);
        SoundManager.PlaySound(SoundFactory.ShowPopup);
        var slide = LerpFloatController.Create(isLeft ? -SlideDistance : SlideDistance, 0, MoveTime, Easers.SineOut);
        _figure.PlayAction(Sequence.Create(CallFuncFloat.Create(slide, _figure.gameObject.Rect!.SetAnchoredPositionX), onArrived));
    }

    /// <summary>1 is the full size. The feet stay behind the speech box.</summary>
    public void SetSize(float size)
        => holder.Scaled(size).Anchored(isLeft ? Anchor.TopLeft : Anchor.TopRight, isLeft ? 10 : -10, 135 + 155 * size);

    public void SetFocus(bool isSpeaker)
    {
        if (_figure is not { } figure)
            return;
        figure.PlayAction(CallFuncFloat.Create(LerpFloatController.Create(isSpeaker ? 0 : 1, isSpeaker ? 1 : 0, MoveTime), focus =>
        {
            var grey = float.Lerp(ListenerGrey, 1, focus);
            figure.SetColor(new Color(grey, grey, grey));
            figure.SetScale(float.Lerp(1, SpeakerScale, focus));
        }));
    }

    public void Clear()
    {
        _figure?.gameObject.Destroy();
        (_figure, Character) = (null, CharacterType.Non);
    }
}
