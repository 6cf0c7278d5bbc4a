using Engine;

namespace Pellwright;

/// <summary>Writes its localised text on another object.</summary>
public sealed class TextAdapter : SetupText
{
    private ITextComponent? _textComponent;

    public GameObject? TextObject { get; set; }

    protected override ITextComponent? _TextComponent => Helper.GetComponent(ref _textComponent, TextObject);
}
