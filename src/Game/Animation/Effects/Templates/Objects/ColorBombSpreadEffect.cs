/*
 * Shows a single splash picture, adds no burst or trail, and overrides IsKept to true.
 */
using Engine;

namespace Nimbril;

/// <summary>Paint splashes onto a car.</summary>
[Template("Effects/ColorBombSpread")]
public sealed class ColorBombSpreadEffect : Effect
{
    protected override bool IsKept => true;

    protected override void Draw(GameObject root) => root.Picture("effects/splash-1");
}
