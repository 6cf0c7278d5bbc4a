using Engine;
using Pellwright;

/// <summary>Gives a picture or a text a colour, or one of its own by number. It has none for the presets.</summary>
public abstract class SetGraphicColor : Component, ISetColor
{
    private IHasColor? _target;

    /// <summary>On its own object unless told otherwise.</summary>
    public IHasColor? Target
    {
        get => _target ??= GetComponent<IHasColor>();
        set => _target = value;
    }

    public Color[] Colors { get; set; } = [];

    public ISetColor SetColor(ColorType colorType) => this;

    public ISetColor SetColor(Color color)
    {
        if (Target is { } shown)
            shown.Color = color;
        return this;
    }

    public ISetColor SetColor(int indexColor) => SetColor(Colors[indexColor]);
}

public sealed class SetImageColor : SetGraphicColor;

public sealed class SetTextColor : SetGraphicColor
{
    /// <summary>Red, as a warning.</summary>
    public ISetColor SetColor() => SetColor(Color.Parse("#ff0000"));
}
