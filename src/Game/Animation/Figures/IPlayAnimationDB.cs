using Engine;

namespace Nimbril;

/// <summary>
/// Plays the animation whose name the component's format makes of a state and more values. Each callback comes once.
/// </summary>
public interface IPlayAnimationDB
{
    /// <param name="playTime">How many times.</param>
    void OnPlay(object animationState, int playTime = 1, params object[] values);

    void OnPlay(object animationState, Callback? onCompleted, int playTime = 1, params object[] values);

    /// <summary>For ever; it counts as completed once it has faded in.</summary>
    void OnPlayLoop(object animationState, params object[] values);

    void OnPlayLoop(object animationState, Callback? onCompleted, params object[] values);

    void SetColor(Color color);
}
