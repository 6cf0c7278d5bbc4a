using System;
using Engine;

namespace Pellwright;

/// <summary>A text, whatever draws it.</summary>
public interface ITextComponent
{
    string Text { get; set; }

    /// <summary>Null leaves the text as it is.</summary>
    void SetText(object? value);

    void SetTextFormat(string format, object[] values);
}

/// <summary>Puts all that is written into capitals, or small letters, or leaves it.</summary>
public abstract class BaseText : Component, ITextComponent
{
    public TextStyle Style { get; set; } = TextStyle.Non;

    public abstract string Text { get; set; }

    public void SetText(object? value)
    {
        if (value is null)
            return;
        var text = FormattableString.Invariant($"{value}");
        Text = Style switch
        {
            TextStyle.UpperCase => text.ToUpperInvariant(),
            TextStyle.LowerCase => text.ToLowerInvariant(),
            _ => text,
        };
    }

    public void SetTextFormat(string format, object[] values) => SetText(values.Length == 0 ? format : string.Format(format, values));

    public enum TextStyle
    {
        Non = -1,
        UpperCase,
        LowerCase,
    }
}

/// <summary>For texts of the interface.</summary>
public sealed class TextComponent : BaseText
{
    private UiText? _textComponent;

    public override string Text
    {
        get => Component.Text;
        set => Component.Text = value;
    }

    private UiText Component => Helper.GetComponent(ref _textComponent, gameObject)!;
}
