namespace Nimbril;

/// <content>Gaps, in seconds, between things that follow each other.</content>
public sealed partial class MainGame
{
    public const float SnowDelayTime = 0.25f;
    public const float GrassDelayTime = 0.25f;
    public const float DeployHighlightThreshold = 0.1f;
    public const float DeployHighlightDuration = 0.2f;
    public const float DeployHighlightHideDelayTime = 0.2f;

    /// <summary>By how much the frame of a lane is larger when it appears.</summary>
    public const float DeployHighlightExpand = 0.3f;
}
