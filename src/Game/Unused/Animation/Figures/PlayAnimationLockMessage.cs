using Engine;
using Pellwright;

namespace Nimbril;

/// <summary>A page that is still locked says so each time it is shown.</summary>
public sealed class PlayAnimationLockMessage : Component, IShowPage
{
    public const string ANIMATION_NAME = "PlayConversationBox";

    public Animator? Animator { get; set; }

    public void OnShowPage()
    {
        if (Animator.OrNull() is { gameObject.ActiveInHierarchy: true } animator)
            animator.Play(ANIMATION_NAME);
    }
}
