using System.Numerics;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>
/// A demonstration on a board of its own, as the mini games have them: shade, hand, text and a loop, but no queue of cars.
/// </summary>
public abstract class InfoBehaviour : Component
{
    private Callback? _closeCallback;
    private TutorialPopup? _bubble;
    private bool _isClosed;

    /// <summary>The template makes it with <see cref="InfoShade.Add"/>.</summary>
    public SpriteRenderer Overlay { get; set; } = null!;

    /// <summary>Hidden at first. It may be put under any object, and goes when the demonstration closes.</summary>
    protected GameObject Hand { get; private set; } = null!;

    protected Animator HandAnimator { get; private set; } = null!;

    protected override void OnCreated()
    {
        Hand = TutorialFactory.Instance!.HandPrefab.Copy(null);
        HandAnimator = Hand.GetComponentInChildren<Animator>()!;
        Hand.SetActive(false);
    }

    /// <summary>An override builds its board and passes it to <see cref="Play(GameObject, Vector2, string, float)"/>.</summary>
    public virtual void Play(Callback? closeCallback) => _closeCallback = closeCallback;

    /// <param name="size">Of the board, in the world.</param>
    protected void Play(GameObject board, Vector2 size, string text, float popupTop)
    {
        TransitionManager.CrossFade();
        // In a wide window the text stands beside a board that is high and narrow. Another one needs room for it below.
        var isBeside = size.X < size.Y / 2;
        var textHeight = isBeside ? 0 : size.Y / 4;
        WideArea.Show(gameObject, board.transform.Position - new Vector3(0, textHeight / 2, 0), size + new Vector2(0, textHeight));
        Info.InfoController.Play(Overlay.gameObject, board, OnPlay);
        _bubble = TutorialHelper.ShowPopup(new(text, new Vector3(0, popupTop, 0), Alignment.TopCenter)
        {
            IsBeside = isBeside,
            RaycastTarget = true,
        });
    }

    /// <summary>It lasts until its text is gone: the player has dismissed it, or another one has replaced it.</summary>
    protected override void OnFrame()
    {
        if (_bubble is not null && !_bubble.Exists())
            Skip();
    }

    protected virtual void OnPlay()
    {
        if (CreateAction() is { } pass)
            PlayAction(Info.InfoController.CreateLoop(pass, Reset));
    }

    protected virtual ActionX? CreateAction() => null;

    protected virtual void Reset() { }

    public virtual void Skip()
    {
        if (_isClosed)
            return;
        _isClosed = true;
        TransitionManager.CrossFade();
        SoundManager.StopAllSounds();
        Hand.OrNull()?.Destroy();
        gameObject.Destroy();
        _closeCallback?.Invoke();
    }

    protected static void GetPositionsAndScale(Vector2 boardSize, out Vector3 boardPos, out float boardScale, out float popupTop)
        => (boardPos, boardScale, popupTop) = (Vector3.UnitY, 1, -boardSize.Y / 2);

    protected void DelayCall(float delay, Callback callback) => this.DelayCallFunc(delay, callback);

    protected ActionBehaviour PlayAction(ActionX action) => gameObject.PlayAction(action);
}
