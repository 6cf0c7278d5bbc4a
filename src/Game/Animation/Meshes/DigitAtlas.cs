using Engine;

namespace Nimbril;

/// <summary>The pictures of the digits from 0 to 9.</summary>
public sealed class DigitAtlas(Sprite?[] digits, float characterSpacing = 0)
{
    public float CharacterSpacing => characterSpacing;

    public Sprite? GetSprite(int digit) => digits[digit];
}
