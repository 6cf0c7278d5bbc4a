using Engine;

namespace Nimbril;

/// <summary>A digit over its outline, each in a colour of its own.</summary>
public sealed class DigitOutlineSprite : AtlasSprite
{
    public SpriteRenderer? DigitRenderer { get; set; }

    public SpriteRenderer? OutlineRenderer { get; set; }

    public void Construct(int digit, DigitAtlas digitAtlas, Color digitColor, DigitAtlas outlineAtlas, Color outlineColor)
    {
        Show(DigitRenderer, digitAtlas.GetSprite(digit), digitColor);
        Show(OutlineRenderer, outlineAtlas.GetSprite(digit), outlineColor);
        if (outlineAtlas.GetSprite(digit) is { } outline)
            (Width, Height, Pivot) = (outline.GetWidth(), outline.GetHeight(), outline.GetSize() * outline.Pivot);
    }

    private static void Show(SpriteRenderer? renderer, Sprite? sprite, Color color)
    {
        if (renderer is not null)
            (renderer.Sprite, renderer.Color) = (sprite, color);
    }

    public void SetSortingLayerID(int id)
    {
        DigitRenderer.SetSortingLayerID(id);
        OutlineRenderer.SetSortingLayerID(id);
    }

    public void SetSortingOrder(int order)
    {
        OutlineRenderer.SetSortingOrder(order);
        DigitRenderer.SetSortingOrder(order + 1);
    }
}
