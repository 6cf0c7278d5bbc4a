namespace MatchThree;

public static class AnimationParam
{
    public const string SwitchIdle = "SwitchToIdle1";
}
