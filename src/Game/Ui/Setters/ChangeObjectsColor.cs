using System.Collections.Generic;
using Engine;

namespace Pellwright;

/// <summary>Gives several objects the same colour.</summary>
public class ChangeObjectsColor : Component
{
    private List<ISetColor>? _isetColors;

    public GameObject[] ColorChangeables { get; set; } = [];

    public void SetColors(ColorType colorType)
    {
        if (colorType == ColorType.Non)
            return;
        foreach (var item in Setters)
            item.SetColor(colorType);
    }

    public void SetColors(Color color)
    {
        foreach (var item in Setters)
            item.SetColor(color);
    }

    public void SetColors(int indexColor)
    {
        foreach (var item in Setters)
            item.SetColor(indexColor);
    }

    /// <summary>Its own object may be one of them, but it must not ask itself.</summary>
    private List<ISetColor> Setters
    {
        get
        {
            if (_isetColors is null)
                Helper.AddComponents(ref _isetColors, ColorChangeables).Remove((this as ISetColor)!);
            return _isetColors!;
        }
    }
}
