namespace MatchThree;

/// <summary>One step of a lesson. Each of its parts is made when it is first read.</summary>
public sealed class TutorialParams
{
    private TutorialOverlayParams? _overlayParams;

    public TutorialOverlayParams OverlayParams
    {
        get => _overlayParams ??= TutorialOverlayParams.CreateFull();
        set => _overlayParams = value;
    }
    public TutorialPopupParams PopupParams { get => field ??= new(""); set; }
    public TutorialPointParams PointParams { get; set; }
    public bool DisableUserInput { get; set; } = true;
    public bool HasOverlay => _overlayParams is not null;
}
