using Engine;

namespace MatchThree;

/// <summary>Seconds and world units.</summary>
public static class TutorialConfig
{
    public const float OverlayStartAlpha = 0.25f;
    public const float OverlayEndAlpha = 0.75f;
    public const float OverlayShowDuration = 0.3f;
    public const float OverlayHideDuration = 0.2f;

    /// <summary>Lit on each side of an area.</summary>
    public const float OverlayPadding = 0.1f;

    public const float PopupHeight = 1.7f;

    /// <summary>The least gap to the top of the window, for a popup that must stand above its area.</summary>
    public const float PopupPaddingTop = 0.5f;

    /// <summary>Between an area and its popup.</summary>
    public const float PopupSpace = 1;

    public const float TapToSkipDelay = 0.5f;

    internal const string Folder = "MatchThree/Tutorial/";

    public static GameObject OverlayPrefab => Resources.Load<GameObject>(Folder + "Overlay")!;
    public static GameObject PopupPrefab => Resources.Load<GameObject>(Folder + "Popup")!;
    public static GameObject PointPrefab => Resources.Load<GameObject>(Folder + "Point")!;
}
