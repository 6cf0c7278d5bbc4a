namespace Nimbril;

/// <summary>A chest: tells everybody when a state has ended, and waits when it has dropped.</summary>
public sealed class AnimationDB : PlayAnimationDB
{
    protected override void OnComplete()
    {
        var state = AnimationState;
        base.OnComplete();
        if (state is not Nimbril.AnimationState ended || ended is Nimbril.AnimationState.Non or Nimbril.AnimationState.wait)
            return;
        EventID.EndAnimationDB.Broadcast(ended);
        // Whoever was told may have begun something else.
        if (ended == Nimbril.AnimationState.drop && ReferenceEquals(AnimationState, state))
            OnPlayLoop(Nimbril.AnimationState.wait);
    }
}
