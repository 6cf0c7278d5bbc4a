using Engine;
using Nimbril;

namespace Pellwright;

/// <summary>Writes a localised text, and again when the language changes. What code writes through it stays as it is.</summary>
public class SetupText : Component, ISetText
{
    private ITextComponent? _textComponent;

    public TextID? TextID { get; set; }

    /// <summary>What stands around the text; {0} is the text.</summary>
    public string? Format { get; set; }

    private object[] _values = [];

    public string Text
    {
        get => _TextComponent?.Text ?? "";
        set => SetText(value);
    }

    protected virtual ITextComponent? _TextComponent => Helper.GetComponent(ref _textComponent, gameObject);

    protected override void OnStarted()
    {
        Messenger.AddListener(EventID.ChangeLanguage, Write);
        Write();
    }

    protected override void OnRemoved() => Messenger.RemoveListener(EventID.ChangeLanguage, Write);

    public void SetText(TextID textID) => SetTextFormat(textID, []);

    public void SetTextFormat(TextID textID, object[] values)
    {
        (TextID, Format, _values) = (textID, null, values);
        Write();
    }

    public void SetTextFormat(string format, TextID textID, object[] values)
    {
        (TextID, Format, _values) = (textID, format, values);
        Write();
    }

    public void SetText(object? value)
    {
        TextID = null;
        _TextComponent?.SetText(value);
    }

    private void Write()
    {
        if (!enabled || TextID is not { } id)
            return;
        var text = TextManager.GetText(id, _values);
        _TextComponent?.SetText(Format is null ? text : string.Format(Format, text));
    }
}
