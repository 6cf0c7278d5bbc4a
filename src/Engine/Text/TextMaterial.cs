using System.Numerics;

namespace Engine;

/// <summary>
/// How the letters of a text are made: their tint, outline and drop shadow. Many texts share one; give a text another
/// to change its look. Inside a text, <c>&lt;material=NAME&gt;</c> asks the resources for the one of that name.
/// </summary>
public sealed record TextMaterial
{
    /// <summary>Multiplied into the text's colour.</summary>
    public Color Face { get; init; } = Color.White;

    /// <summary>A clear one draws neither outline nor shadow.</summary>
    public Color Outline { get; init; }

    /// <summary>Width of the pen that draws the outline, as a fraction of the font size; half of it is seen.</summary>
    public float OutlineWidth { get; init; } = 0.17f;

    /// <summary>The outline once more below everything; in its own colour if none is given.</summary>
    public Color? Shadow { get; init; }

    /// <summary>As fractions of the font size; zero for no shadow.</summary>
    public Vector2 ShadowOffset { get; init; } = new(0, -0.07f);
}
