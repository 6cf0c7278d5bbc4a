using System;
using Engine;

namespace Nimbril.Actions;

/// <summary>Writes a text letter by letter. The text is empty from the making of the action until it is played.</summary>
public sealed class WriteText : ValueAction<int>
{
    private readonly TextAdapter _textAdapter;
    private readonly string _text;

    private WriteText(TextAdapter textAdapter, string text, IntController lengthController)
        : base(lengthController)
    {
        (_textAdapter, _text) = (textAdapter, text);
        textAdapter.Text = "";
    }

    public override float Duration => 0;

    public static WriteText Create(TextAdapter textAdapter, string text, IntController lengthController)
        => new(textAdapter, text, lengthController);

    public static WriteText Create(GameObject go, string text, IntController lengthController)
        => new(TextAdapter.Create(go), text, lengthController);

    protected override void Apply(int value)
    {
        var length = Math.Clamp(value, 0, _text.Length);
        // Never a part of a mark such as <b>.
        var mark = length == 0 ? -1 : _text.LastIndexOf('<', length - 1);
        if (mark >= 0 && _text.IndexOf('>', mark) is var end && end >= length)
            length = end + 1;
        // Most frames bring no new letter, and a text costs its layout.
        if (_textAdapter.Text.Length != length)
            _textAdapter.Text = _text[..length];
    }

    public override void Reset()
    {
        base.Reset();
        _textAdapter.Text = "";
    }
}
