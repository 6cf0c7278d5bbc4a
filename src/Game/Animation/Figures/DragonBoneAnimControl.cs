using System.Numerics;
using Engine;

namespace Nimbril;

public interface IAnimationDB
{
    /// <param name="playTime">How many times; below 1 for ever.</param>
    void OnPlay(string animationName, int playTime);

    /// <summary>Multiplies the figure's scale.</summary>
    void SetScale(float factor);

    void SetScale(Vector3 scale);
}

public interface IAnimationDBCompleted
{
    void OnComplete();
}

/// <summary>
/// Plays a figure's clips and tells the components on its object when one is over: a loop when it has faded in, and at once
/// when there is nothing to play.
/// </summary>
public sealed class DragonBoneAnimControl : Component, IAnimationDB
{
    private Figure? _figure;
    private ClipRun? _loop;
    private int _plays;

    /// <summary>The object with the figure; this one without it.</summary>
    public GameObject? DragonBoneObject { get; set; }

    private Figure? Figure => _figure = _figure.OrNull()
        ?? (DragonBoneObject.OrNull() ?? gameObject).GetComponentInChildren<Figure>(includeInactive: true);

    public void OnPlay(string animationName, int playTime)
    {
        _loop = null;
        var play = ++_plays;
        if (Figure is not { } figure)
            Complete();
        else if (playTime > 0)
            figure.Play(animationName, playTime, onEnd: () => OnEnded(play));
        else if ((_loop = figure.Play(animationName, -1)) is null)
            Complete();
    }

    public void SetScale(float factor) => Figure?.transform.LocalScale *= factor;

    public void SetScale(Vector3 scale) => Figure?.transform.LocalScale = scale;

    protected override void OnFrame()
    {
        if (_loop is null || _loop.Elapsed < _loop.Clip.Fade)
            return;
        _loop = null;
        Complete();
    }

    /// <summary>A clip that was replaced says so when the next one ends.</summary>
    private void OnEnded(int play)
    {
        if (play == _plays)
            Complete();
    }

    private void Complete()
    {
        foreach (var listener in GetComponents<IAnimationDBCompleted>())
            listener.OnComplete();
    }
}
