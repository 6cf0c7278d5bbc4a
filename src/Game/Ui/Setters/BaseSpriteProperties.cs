using Engine;

namespace Pellwright;

/// <summary>Sprite and colour of a picture. A colour preset picks the drawing of that colour in its shape.</summary>
public abstract class BaseSpriteProperties : Component, ISetColor, ISetSprite
{
    public SpriteShape Shape { get; set; } = SpriteShape.Non;

    public Color[] ChangeColors { get; set; } = [];

    public abstract Sprite? Sprite { get; set; }

    protected abstract Color Color { set; }

    public virtual ISetColor SetColor(ColorType colorType)
    {
        if (Shape != SpriteShape.Non)
            Sprite = PanelHelper.GetShape(Shape, colorType);
        return this;
    }

    public ISetColor SetColor(Color color)
    {
        Color = color;
        return this;
    }

    public ISetColor SetColor(int indexColor) => SetColor(ChangeColors[indexColor]);
}
