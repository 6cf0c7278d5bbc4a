namespace MatchThree;

/// <param name="State">Pieces may start to fall. Those that fall already go on in any case.</param>
/// <param name="Delay">Seconds until it may turn on.</param>
public readonly record struct FallSwitch(bool State, float Delay)
{
    public FallSwitch After(float seconds, bool isHeld) => new(Delay <= seconds && !isHeld, float.Max(0, Delay - seconds));
}
