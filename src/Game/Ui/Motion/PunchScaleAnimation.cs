using System.Numerics;
using Engine;
using Nimbril;
using Nimbril.Actions;

namespace Pellwright;

public interface IPunchAnimation
{
    bool Showing { get; }

    /// <summary>Called once when a tap has hidden it.</summary>
    Callback? OnHideComplete { get; set; }

    /// <param name="force">A tap hides it even while it still grows.</param>
    void OnScaleUp(Callback? onComplete = null, bool force = false);

    void OnScaleDown(Callback? onComplete = null);
}

/// <summary>A bubble that pops up, and goes at the next tap anywhere.</summary>
public sealed class PunchScaleAnimation : Component, IPunchAnimation
{
    /// <summary>Just before it goes, it swells.</summary>
    private const float Swelling = 1.2f;

    private Vector2 _currentScale = Vector2.One;
    private bool _canHide;
    private bool _forceScaleUp;
    private Callback? _onShown;

    public Transform? Target { get; set; }

    public float PunchScaleRate { get; set; } = 0.1f;

    public float DurationPunch { get; set; } = 0.8f;

    public float DurationScaleDown { get; set; } = 0.08f;

    public int Vibrato { get; set; } = 5;

    public bool Showing { get; private set; }

    public Callback? OnHideComplete { get; set; }

    protected override void OnStarted()
    {
        if (!Showing)
            Target.OrNull()?.gameObject.SetActive(false);
    }

    /// <summary>From now on it grows to the size that its target has.</summary>
    public void OnTargetChanged()
    {
        if (Target.Exists())
            _currentScale = new Vector2(Target.LocalScale.X, Target.LocalScale.Y);
    }

    public void OnScaleUp(Callback? onComplete = null, bool force = false)
    {
        _forceScaleUp = force;
        if (Showing || !Target.Exists())
        {
            onComplete?.Invoke();
            return;
        }
        (Showing, _canHide, _onShown) = (true, false, onComplete);
        if (!Target.gameObject.ActiveSelf)
        {
            Target.LocalScale = new Vector3(0, 0, 1);
            Target.gameObject.SetActive(true);
        }
        Play(ScaleTo(1), () =>
        {
            _canHide = true;
            Play(Punch.Create(Target, PunchScaleRate, DurationPunch, Vibrato), EndShowing);
        });
    }

    public void OnScaleDown(Callback? onComplete = null)
    {
        if (!Showing || !Target.Exists())
        {
            onComplete?.Invoke();
            return;
        }
        _forceScaleUp = false;
        EndShowing();
        Play(ScaleTo(Swelling), () => Play(ScaleTo(0), () =>
        {
            Showing = false;
            Target.gameObject.SetActive(false);
            onComplete?.Invoke();
        }));
    }

    protected override void OnFrame()
    {
        if (!Showing || !(_forceScaleUp || _canHide) || Input.Touch is not { Phase: TouchPhase.Began })
            return;
        _canHide = false;
        OnScaleDown(() =>
        {
            var onHidden = OnHideComplete;
            OnHideComplete = null;
            onHidden?.Invoke();
        });
    }

    private ActionX ScaleTo(float factor)
    {
        var from = Target!.LocalScale;
        return Scale.Create(Target, FloatController.CreateLerp(from.X, _currentScale.X * factor, DurationScaleDown),
            FloatController.CreateLerp(from.Y, _currentScale.Y * factor, DurationScaleDown));
    }

    /// <summary>In place of what moved it before.</summary>
    private void Play(ActionX action, Callback? onComplete)
    {
        Target.StopAllActions();
        Target!.PlayAction(Sequence.Create(action, onComplete));
    }

    /// <summary>The callback comes once, also when the object is hidden before it is fully shown.</summary>
    private void EndShowing()
    {
        var onComplete = _onShown;
        _onShown = null;
        onComplete?.Invoke();
    }
}
