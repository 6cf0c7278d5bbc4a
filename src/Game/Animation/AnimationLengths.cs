namespace Nimbril;

/// <summary>In seconds.</summary>
public static class AnimationLengths
{
    /// <summary>The pointing hand presses.</summary>
    public const float HandHold = 0.667f;

    /// <summary>The pointing hand lets go.</summary>
    public const float HandRelease = 0.667f;
}
