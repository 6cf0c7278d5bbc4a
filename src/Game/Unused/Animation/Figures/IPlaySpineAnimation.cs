using System;

namespace Nimbril;

/// <summary>
/// Plays the animations of a character on numbered tracks. Each callback is called exactly once, and at once when the
/// animation can't play.
/// </summary>
public interface IPlaySpineAnimation
{
    bool Initialized { get; }

    /// <summary>Called when the character is ready; at once when it is already.</summary>
    Action? OnInitCompleted { get; set; }

    void SetLoopTrack(int index, bool loop);

    void SetAnimation(int trackIndex, string animationName, Action? onComplete, bool loop = false);

    void SetAnimation(int trackIndex, string animationName, bool loop = false);

    /// <summary>Behind what the track plays.</summary>
    void AddAnimation(int trackIndex, string animationName, Action? onComplete, float delay = 0, bool loop = false);

    /// <param name="blockOthers">Until it has played once, every other start is refused.</param>
    void PlayAnimation(string animationName, Action? onComplete, bool loop = false, bool blockOthers = false);
}
