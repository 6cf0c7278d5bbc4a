using System.Globalization;
using Engine;

namespace Nimbril;

public class PlayAnimationDB : Component, IPlayAnimationDB
{
    private Figure? _figure;
    private Callback? _onCompleted;
    private ClipRun? _loop;

    /// <summary>{0} stands for the state, the following numbers for the values.</summary>
    public string AnimationFormat { get; set; } = "{0}";

    protected object? AnimationState { get; private set; }

    private Figure? Figure => _figure.Exists() ? _figure : _figure = GetComponentInChildren<Figure>(includeInactive: true);

    public void OnPlay(object animationState, int playTime = 1, params object[] values)
    {
        AnimationState = animationState;
        _loop = null;
        var name = string.Format(CultureInfo.InvariantCulture, AnimationFormat, [animationState, .. values]);
        if (Figure is not { } figure)
            OnComplete();
        else if (playTime > 0)
            figure.Play(name, playTime, onEnd: OnComplete);
        else if ((_loop = figure.Play(name, playTime)) is null)
            OnComplete();
    }

    public void OnPlay(object animationState, Callback? onCompleted, int playTime = 1, params object[] values)
    {
        _onCompleted = onCompleted;
        OnPlay(animationState, playTime, values);
    }

    public void OnPlayLoop(object animationState, params object[] values) => OnPlay(animationState, -1, values);

    public void OnPlayLoop(object animationState, Callback? onCompleted, params object[] values)
        => OnPlay(animationState, onCompleted, -1, values);

    public void SetColor(Color color)
    {
        foreach (var renderer in GetComponentsInChildren<SpriteRenderer>(includeInactive: true))
            renderer.Material.Color = color;
    }

    protected override void OnFrame()
    {
        if (_loop is null || _loop.Elapsed < _loop.Clip.Fade)
            return;
        _loop = null;
        OnComplete();
    }

    protected virtual void OnComplete()
    {
        var completed = _onCompleted;
        _onCompleted = null;
        completed?.Invoke();
    }
}
