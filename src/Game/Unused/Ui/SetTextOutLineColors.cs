using Engine;
using Nimbril;
using Pellwright;
using Helper = Pellwright.Helper;

/// <summary>Gives the letters on its object an outline and a shadow of one colour.</summary>
public sealed class SetTextOutLineColors : Component, ISetColor
{
    private UiText? _text;

    public Color[] TextLevelColors { get; set; } = [];

    public ISetColor SetColor(ColorType colorType) => SetColor(UIFactory.GetTextColor(colorType));

    public ISetColor SetColor(Color color)
    {
        var shown = Helper.GetComponent(ref _text, gameObject)!;
        shown.TextMaterial = (shown.TextMaterial ?? new TextMaterial()) with { Outline = color, Shadow = color };
        return this;
    }

    public ISetColor SetColor(int indexColor) => SetColor(TextLevelColors[indexColor]);
}
