using System.Globalization;
using Engine;

namespace Nimbril;

/// <summary>The component's format makes the animation's name of the state and the values. Each callback comes once.</summary>
public class PlayAnimationDB : Component, IPlayAnimationDB, IAnimationDBCompleted
{
    private IAnimationDB? _animationDB;
    private Callback? _onCompleted;

    /// <summary>{0} stands for the state, the following numbers for the values.</summary>
    public string AnimationFormat { get; set; } = "{0}";

    protected object? AnimationState { get; private set; }

    private IAnimationDB Player => _animationDB ??= GetComponent<IAnimationDB>() ?? gameObject.AddComponent<DragonBoneAnimControl>();

    public void OnPlay(object animationState, int playTime = 1, params object[] values)
    {
        AnimationState = animationState;
        Player.OnPlay(string.Format(CultureInfo.InvariantCulture, AnimationFormat, [animationState, .. values]), playTime);
    }

    public void OnPlay(object animationState, Callback? onCompleted, int playTime = 1, params object[] values)
    {
        _onCompleted = onCompleted;
        OnPlay(animationState, playTime, values);
    }

    /// <summary>For ever; it counts as completed once it has faded in.</summary>
    public void OnPlayLoop(object animationState, params object[] values) => OnPlay(animationState, -1, values);

    public void OnPlayLoop(object animationState, Callback? onCompleted, params object[] values)
        => OnPlay(animationState, onCompleted, -1, values);

    public void SetColor(Color color)
    {
        foreach (var renderer in GetComponentsInChildren<SpriteRenderer>(includeInactive: true))
            renderer.Material.Color = color;
    }

    void IAnimationDBCompleted.OnComplete() => OnComplete();

    protected virtual void OnComplete()
    {
        var completed = _onCompleted;
        _onCompleted = null;
        completed?.Invoke();
    }
}
