namespace Nimbril;

/// <content>How tutorials look, and how fast they go.</content>
public sealed partial class MainGameConfig
{
    public float TutorialOverlayShowDuration { get; set; } = 0.3f;

    public float TutorialOverlayHideDuration { get; set; } = 0.2f;

    public float TutorialOverlayStartAlpha { get; set; } = 0.25f;

    public float TutorialOverlayEndAlpha { get; set; } = 0.75f;

    /// <summary>By how many cells the hole is larger on each side when it appears; negative for larger than the view.</summary>
    public float TutorialOverlayExtra { get; set; } = 1;

    public float TutorialPopupShowDelayTime { get; set; } = 0.2f;

    public float TutorialPopupShowDoneDelayTime { get; set; } = 0.2f;

    public float TutorialHintTouchReleaseDelayTime { get; set; } = 0.5f;

    public SpeedData TutorialPopupWriteTextSpeed { get; } = new(50, 0.5f, 2);
}
