/*
 * Passes clip names on to an animator, and does nothing once that animator is gone.
 */
using Engine;

namespace Nimbril;

public sealed class AnimatorAnimationController(Animator animator) : IAnimationController
{
    public void PlayAnimation(string name) => animator.OrNull()?.Play(name);

    public void ForcePlayAnimation(string name) => animator.OrNull()?.Play(name, normalizedTime: 1);
}
