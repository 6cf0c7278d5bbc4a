/*
 * Binds each pad's template path to its drawing. EntityFactory asks for the same paths without the
 * leading Entities/, so a path and its getter must change together.
 */
using Engine;

namespace Nimbril;

[Template("Entities/Helipad")]
internal sealed class HelipadTemplate() : EntityTemplate("board/helipad");

[Template("Entities/SpaceshipPad/horizontal")]
internal sealed class SpaceshipPadTemplate() : EntityTemplate("board/rocket-pad");

[Template("Entities/SpaceshipPad/vertical")]
internal sealed class VerticalSpaceshipPadTemplate() : EntityTemplate("board/rocket-pad-down");

[Template("Entities/AirlanderPad/horizontal")]
internal sealed class AirlanderPadTemplate() : EntityTemplate("board/airship-pad");

[Template("Entities/AirlanderPad/vertical")]
internal sealed class VerticalAirlanderPadTemplate() : EntityTemplate("board/airship-pad-down");

/// <summary>Its middle repeats cell by cell.</summary>
internal abstract class RunwayTemplate(string drawing, bool isUp = false) : EntityTemplate(null)
{
    public override void Build(GameObject root)
    {
        // The base got no drawing, so the body is added here. Tiled mode makes the picture repeat,
        // not stretch, when SetPadSize sets its width or height.
        var strip = AddSprite(root, "Body", drawing);
        (strip.DrawMode, strip.FlipY) = (SpriteDrawMode.Tiled, isUp);
    }
}

/// <summary>
/// Also serves strips that point left: GetRunwayView falls back to right, and SetPadSize mirrors
/// the picture.
/// </summary>
[Template("Entities/Runway/right")]
internal sealed class RunwayRightTemplate() : RunwayTemplate("board/runway");

[Template("Entities/Runway/down")]
internal sealed class RunwayDownTemplate() : RunwayTemplate("board/runway-down");

/// <summary>
/// Reuses the downward drawing, flipped vertically.
/// </summary>
[Template("Entities/Runway/up")]
internal sealed class RunwayUpTemplate() : RunwayTemplate("board/runway-down", isUp: true);

[Template("Entities/Runway2/right")]
internal sealed class Runway2RightTemplate() : RunwayTemplate("board/runway-wide");

[Template("Entities/Runway2/down")]
internal sealed class Runway2DownTemplate() : RunwayTemplate("board/runway-wide-down");

[Template("Entities/Runway2/up")]
internal sealed class Runway2UpTemplate() : RunwayTemplate("board/runway-wide-down", isUp: true);
