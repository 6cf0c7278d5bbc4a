using System;
using System.Numerics;
using Engine;
using Nimbril;

namespace MatchThree;

public enum TutorialOverlayType
{
    Full,
    Rect,
    Circle,
}

public enum PopupPositionType
{
    None = -1,
    Left,
    Top,
    Right,
    Bottom,
    ForceTop,
}

/// <summary>The area that the overlay leaves lit and open to touches, in the world.</summary>
/// <param name="ForceFull">Dims the area too, and still lets touches through there.</param>
public sealed record TutorialOverlayParams(TutorialOverlayType Type, Vector3 Position, float Width, float Height, bool ForceFull = false)
{
    public static TutorialOverlayParams CreateFull() => new(TutorialOverlayType.Full, default, 0, 0);

    public static TutorialOverlayParams CreateRect(Vector3 position, float width, float height)
        => new(TutorialOverlayType.Rect, position, width, height);

    public static TutorialOverlayParams CreateCircle(Vector3 position, float width, float height)
        => new(TutorialOverlayType.Circle, position, width, height);

    /// <summary>Around a part of the interface.</summary>
    public static TutorialOverlayParams Create(TutorialOverlayType type, RectTransform? rect)
    {
        if (type == TutorialOverlayType.Full || rect is null)
            return CreateFull();
        var area = rect.Rect.Transform(rect.LocalToWorld);
        return new(type, new Vector3(area.Center, 0), area.Width, area.Height);
    }

    public Vector3 GetPopupPosition(PopupPositionType type)
    {
        const float Half = TutorialConfig.PopupHeight / 2;
        var distance = Half + TutorialConfig.PopupSpace + Height / 2;
        var (above, top) = (Position.Y + distance, Context.TutorialCamera!.GetTop());
        return type switch
        {
            PopupPositionType.Top when above + Half <= top - 1 => new(0, above, Position.Z),
            PopupPositionType.Top or PopupPositionType.Bottom => new(0, Position.Y - distance, Position.Z),
            PopupPositionType.ForceTop => new(0, Math.Min(above, top - TutorialConfig.PopupPaddingTop - Half), Position.Z),
            _ => Position,
        };
    }
}
