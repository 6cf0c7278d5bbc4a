using Engine;

namespace Pellwright;

/// <summary>Colours of a text; a preset gives it the letters of that colour.</summary>
public sealed class SetTextMeshColor : Component, ISetColor
{
    private UiText? _textComponent;

    public Color[] ChangeColors { get; set; } = [];

    public ISetColor SetColor(ColorType colorType)
    {
        GetComponent<ITextMaterial>()?.SetMaterial(colorType);
        return this;
    }

    public ISetColor SetColor(Color color)
    {
        Helper.GetComponent(ref _textComponent, gameObject)!.Color = color;
        return this;
    }

    public ISetColor SetColor(int indexColor) => SetColor(ChangeColors[indexColor]);
}

/// <summary>Outline and shadow of a text's letters.</summary>
public sealed class SetTextMeshMaterial : Component, ITextMaterial
{
    private UiText? _textComponent;

    /// <summary>Without one a preset gives the letters that all buttons and ribbons have.</summary>
    public FontName FontName { get; set; } = FontName.Non;

    public void SetMaterial(TextMaterial? material) => Helper.GetComponent(ref _textComponent, gameObject)!.TextMaterial = material;

    public void SetMaterial(ColorType colorType) => SetMaterial(FontName == FontName.Non
        ? PanelHelper.GetTextMeshMaterial(colorType)
        : FontFactory.GetTextMeshMaterial(FontName, colorType));
}
