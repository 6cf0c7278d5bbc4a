namespace Nimbril;

/// <summary>Plays a state of a figure or a banner.</summary>
public interface IPlayAnimationDB
{
    /// <param name="playTime">How many times.</param>
    /// <param name="values">Complete the animation's name, where the state alone doesn't make it.</param>
    void OnPlay(object animationState, int playTime = 1, params object[] values);
}
