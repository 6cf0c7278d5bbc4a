using System.Numerics;
using Nimbril;

namespace MatchThree;

/// <summary>The place of a popup in the world, from its width and height in pixels.</summary>
public delegate Vector3 PopupPositionFunc(float width, float height);

public sealed record TutorialPopupParams(string Text, Vector3 Position = default)
{
    /// <summary>Counts instead of <see cref="Position"/>.</summary>
    public PopupPositionFunc? PositionFunc { get; init; }

    /// <summary>A tap anywhere ends the popup, the pointer and the overlay.</summary>
    public bool SkipEnabled { get; init; }

    public Callback? SkipShowPopupCallback { get; init; }
    public Callback? SkipHidePopupCallback { get; init; }
    public Callback? SkipHideDoneCallback { get; init; }

    public static TutorialPopupParams Create(TutorialTextID id, Vector3 position) => new(id.GetText(), position);

    public static TutorialPopupParams Create(TutorialTextID id, PopupPositionFunc func) => new(id.GetText()) { PositionFunc = func };

    public static TutorialPopupParams Create(string text, TutorialOverlayParams area, PopupPositionType type)
        => new(text, area.GetPopupPosition(type));

    /// <summary>The same popup, to be ended by a tap.</summary>
    public TutorialPopupParams CreateSkip(Callback? showCallback) => this with { SkipEnabled = true, SkipShowPopupCallback = showCallback };
}
