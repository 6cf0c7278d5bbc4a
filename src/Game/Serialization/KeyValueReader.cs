using System;

namespace Nimbril;

/// <summary>
/// Walks the pairs of a key:value record, or of a flat JSON object, without copying them. It never refuses a text: a
/// broken one gives fewer or odd pairs, and one cut short loses its last character or its last pair.
/// </summary>
public ref struct KeyValueReader(ReadOnlySpan<char> text, bool isSimpleJson = false)
{
    private readonly ReadOnlySpan<char> _text = text;
    private readonly char _open = isSimpleJson ? '{' : JsonHelper.Open;
    private readonly char _close = isSimpleJson ? '}' : JsonHelper.Close;
    private int _position;

    public ReadOnlySpan<char> Key { get; private set; }

    /// <summary>Without the quotes of a quoted value, with the brackets of a nested one.</summary>
    public ReadOnlySpan<char> Value { get; private set; }

    /// <summary>Goes on to the next pair; false at the end of the text.</summary>
    public bool Read()
    {
        while (_position < _text.Length && IsBetweenPairs(_text[_position]))
            _position++;
        return _position < _text.Length && ReadKey() && ReadValue();
    }

    private readonly bool IsBetweenPairs(char c) => c == JsonHelper.Separator || c == JsonHelper.Space || c == _open;

    private bool ReadKey()
    {
        var start = _position;
        var length = _text[(start + 1)..].IndexOf(':') + 1;
        if (length == 0)
            return End();
        _position = start + length + 1;
        var key = _text.Slice(start, length).TrimEnd(JsonHelper.Space);
        if (key[0] == '"')
        {
            if (key.Length == 1)
                throw new ArgumentException("A record has a key that is a lone quote.");
            key = key[1..^1];
        }
        Key = key;
        return true;
    }

    private bool ReadValue()
    {
        while (_position < _text.Length && _text[_position] == JsonHelper.Space)
            _position++;
        if (_position == _text.Length)
            return false;

        var start = _position++;
        var first = _text[start];
        if (_position == _text.Length || first == _close || first == JsonHelper.Separator)
        {
            Value = default;
            return true;
        }
        return first switch
        {
            '"' => ReadQuoted(),
            '[' or '{' => ReadNested(start),
            _ => ReadPlain(start),
        };
    }

    private bool ReadQuoted()
    {
        var length = _text[_position..].IndexOf('"');
        if (length < 0)
            return End();
        Value = _text.Slice(_position, length);
        _position += length + 1;
        return true;
    }

    private bool ReadNested(int start)
    {
        var length = GetNestedLength(_text[start..]);
        if (length < 0)
            return End();
        Value = _text.Slice(start, length);
        _position = start + length;
        return true;
    }

    /// <summary>How far a text reaches that begins with a bracket; -1 when that is never closed.</summary>
    internal static int GetNestedLength(ReadOnlySpan<char> text)
    {
        var open = text[0];
        var close = open == '[' ? ']' : '}';
        var depth = 0;
        for (var i = 0; i < text.Length; i++)
        {
            if (text[i] == open)
                depth++;
            else if (text[i] == close && --depth == 0)
                return i + 1;
        }
        return -1;
    }

    private bool ReadPlain(int start)
    {
        var length = _text[_position..].IndexOfAny(JsonHelper.Separator, _close);
        // Without an end, the text's last character stands in its place.
        var end = length < 0 ? _text.Length - 1 : _position + length;
        Value = _text[start..end].TrimEnd(JsonHelper.Space);
        _position = end + 1;
        return true;
    }

    private bool End()
    {
        _position = _text.Length;
        return false;
    }
}
