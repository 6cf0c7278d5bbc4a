/*
 * Holds the strings by which motions are defined and asked for. Clips builds its motions under
 * these names, and code such as LightBall passes the same name to PlayAnimation. Both sides have
 * to agree on the value, which sharing the constant ensures.
 */
namespace MatchThree;

public static partial class AnimationName
{
    // Items
    public const string NoAnim = "NoAnim";
    public const string Idle = "Idle";
    public const string Break = "Break";
    public const string Drop = "Drop";
    public const string Create = "Create";
    public const string Active = "Active";
    public const string SlidingHor = "SlidingHor";
    public const string SlidingVer = "SlidingVer";
    public const string FadeRed = "FadeRed";
    public const string FadeBlue = "FadeBlue";
    public const string FadeGreen = "FadeGreen";
    public const string FadeYellow = "FadeYellow";
    public const string FadePurple = "FadePurple";
    public const string Vibrate = "Vibrate";
    public const string ObstacleDamage = "ObstacleDamage";

    // The board
    public const string BoardEntry = "BoardEntry";
    public const string BoardIdle = "BoardIdle";
    public const string VibrateBoard = "VibrateBoard";
}
