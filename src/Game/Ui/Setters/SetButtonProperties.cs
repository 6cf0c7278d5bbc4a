using System.Collections.Generic;
using Engine;

namespace Pellwright;

/// <summary>The look of a button that consists of several objects.</summary>
public sealed class SetButtonProperties : ChangeObjectsColor, IButtonProperties, ISetColor
{
    private List<ISetSprite>? _isetSprites;

    public GameObject[] SpriteChangeables { get; set; } = [];

    public void SetSprite(Sprite? sprite)
    {
        foreach (var item in _isetSprites ?? Helper.AddComponents(ref _isetSprites, SpriteChangeables))
            item.Sprite = sprite;
    }

    public IButtonProperties SetColor(ColorType colorType)
    {
        SetColors(colorType);
        return this;
    }

    public IButtonProperties SetColor(Color color)
    {
        SetColors(color);
        return this;
    }

    ISetColor ISetColor.SetColor(ColorType colorType)
    {
        SetColors(colorType);
        return this;
    }

    ISetColor ISetColor.SetColor(Color color)
    {
        SetColors(color);
        return this;
    }

    ISetColor ISetColor.SetColor(int indexColor)
    {
        SetColors(indexColor);
        return this;
    }
}
