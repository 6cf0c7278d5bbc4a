namespace Nimbril;

/// <summary>Plays the clips of an object, if it has any.</summary>
public interface IAnimationController
{
    void PlayAnimation(string name);

    /// <summary>Shows the end of the clip at once.</summary>
    void ForcePlayAnimation(string name);
}
