using System;

namespace Nimbril;

[AttributeUsage(AttributeTargets.Class)]
public sealed class LoadingStepAttribute(int order) : OrderedAttribute(order);

/// <summary>Something that the game needs before it can be played. It is found by its <see cref="LoadingStepAttribute"/>.</summary>
public abstract class LoadingStep : ChainStep
{
    /// <summary>Seconds after which the game goes on without it. A step that asks the player has no limit.</summary>
    public virtual float? TimeLimit => 10;

    /// <summary>What the player reads when it takes longer than a moment.</summary>
    public virtual TextID Message => TextID.Blank_Text;

    /// <summary>False when the game restarts itself.</summary>
    protected static bool IsFirstPass => !Loading.IsPassed;

    /// <summary>Called on all steps before the first one runs.</summary>
    public virtual void Prepare() { }
}

/// <summary>Asks the network at the very beginning, and waits for the answer only a moment once its turn has come.</summary>
public abstract class NetworkLoadingStep : LoadingStep
{
    private const float Patience = 0.5f;

    private bool _isAnswered;
    private Callback? _done;

    protected abstract void Ask(Callback answered);

    public sealed override void Prepare() => Ask(() =>
    {
        _isAnswered = true;
        _done?.Invoke();
    });

    public sealed override void Run(Callback done)
    {
        _done = done;
        Manager.Instance.DelayCall(_isAnswered ? 0 : Patience, done);
    }
}
