/*
 * Ignores each request, so callers can hold a controller without asking whether the object has
 * clips.
 */
namespace Nimbril;

/// <summary>For objects that don't move.</summary>
public sealed class DefaultAnimationController : IAnimationController
{
    /// <summary>
    /// One shared instance is enough, since it holds no state.
    /// </summary>
    public static readonly DefaultAnimationController Instance = new();

    private DefaultAnimationController()
    {
    }

    public void PlayAnimation(string name)
    {
    }

    public void ForcePlayAnimation(string name)
    {
    }
}
