using System;
using System.Collections.Generic;
using System.Linq;
using Engine;

namespace Nimbril;

/// <summary>Puts sprites in a row, as the digits of a score.</summary>
public static class AtlasSpriteCompositor
{
    /// <summary>All stand on one line; the anchor is the part of the row that lies at the parent's place.</summary>
    public static void Compose(IReadOnlyList<AtlasSprite> sprites, float characterSpacing, Anchor anchor)
    {
        var width = sprites.Sum(sprite => sprite.Width) + Math.Max(sprites.Count - 1, 0) * characterSpacing;
        var height = sprites.Select(sprite => sprite.Height).DefaultIfEmpty().Max();
        var left = -width * anchor.Fraction().X;
        foreach (var sprite in sprites)
        {
            sprite.SetBottomLeft(-height * anchor.Fraction().Y, left);
            left += sprite.Width + characterSpacing;
        }
    }

    /// <summary>A number with its middle at the parent's place; nothing is seen of 0 and less.</summary>
    public static GameObject CreateDigitOutlineSprite(Transform? parent, int n, GameObject template,
        DigitAtlas digitAtlas, DigitAtlas outlineAtlas, Color digitColor, Color outlineColor)
    {
        var number = new GameObject($"{n}", parent);
        var digits = new List<DigitOutlineSprite>();
        for (; n > 0; n /= 10)
        {
            if (template.Create<DigitOutlineSprite>(number.transform) is not { } digit)
                break;
            digit.Construct(n % 10, digitAtlas, digitColor, outlineAtlas, outlineColor);
            digits.Insert(0, digit);
        }
        Compose(digits, outlineAtlas.CharacterSpacing, Anchor.Center);
        return number;
    }
}
