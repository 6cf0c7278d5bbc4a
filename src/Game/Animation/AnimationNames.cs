/*
 * Holds the names of animation states as constants, and turns a level number into the name of its
 * state.
 */
namespace Nimbril;

/// <summary>States of animated things on the board.</summary>
public static class AnimationNames
{
    public const string Default = "default";
    public const string Idle = "idle";
    public const string FlyStart = "fly_start";
    public const string Flying = "flying";
    public const string FlyEnd = "fly_end";
    public const string Opened = "opened";
    public const string Closed = "closed";
    public const string Open = "open";
    public const string Close = "close";
    public const string Highlight = "highlight";
    public const string Countdown = "countdown";
    public const string Hide = "hide";
    public const string Collect = "collect";

    /// <summary>
    /// The position decides: GetLevelName subtracts one, so level 3 reads index 2, "level3". A
    /// further level belongs at the end.
    /// </summary>
    private static readonly string[] _levelNames = ["level1", "level2", "level3", "level4", "level5"];

    /// <summary>The nearest of the five levels there are, from 1 on.</summary>
    public static string GetLevelName(int level) => _levelNames.ForceGet(level - 1)!;
}
