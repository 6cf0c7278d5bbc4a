using System.Numerics;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>A panel that slides in and out. A move that is cut short calls back when the next one ends.</summary>
public sealed class TranslateMotionObject : Component, ITranslateMotion
{
    private ActionBehaviour? _action;
    private Callback? _onComplete;

    /// <summary>What slides; the object itself if not given.</summary>
    public RectTransform? Target { get; set; }

    /// <summary>In seconds.</summary>
    public float Duration { get; set; } = 0.3f;

    public Vector2 Start { get; set; }

    public Vector2 End { get; set; }

    public bool CanMove => Panel.gameObject.ActiveSelf;

    public void MoveIn(Callback? onComplete = null) => Move(End, onComplete);

    public void MoveOut(Callback? onComplete = null) => Move(Start, onComplete);

    public void ResetPosition() => Panel.AnchoredPosition = Start;

    private RectTransform Panel => Target ?? (RectTransform)transform;

    protected override void OnCreated() => ResetPosition();

    private void Move(Vector2 position, Callback? onComplete)
    {
        if (!this.Exists())
            return;
        _action.OrNull()?.Stop();
        _onComplete += onComplete;
        _action = this.PlayAction(Sequence.Create(AnchoredMove.Create(Panel, position, Duration, Easers.QuadOut), () =>
        {
            var completed = _onComplete;
            _onComplete = null;
            completed?.Invoke();
        }));
    }
}
