using System;
using System.Buffers.Binary;
using System.Linq;
using System.Text;

namespace Engine;

/// <summary>What a font from outside may be: a single TrueType or OpenType font, whole, whose letters are outlines.</summary>
internal static class PlainFont
{
    private const uint TrueType = 0x00010000;
    private const uint OpenType = 0x4F54544F;
    private const int HeaderSize = 12;
    private const int EntrySize = 16;

    /// <summary>They hold pictures or drawings, which other code would have to read.</summary>
    private static readonly string[] _pictures = ["SVG ", "sbix", "CBDT", "EBDT", "bdat"];

    /// <summary>Null for a good one.</summary>
    public static string? FindFault(ReadOnlySpan<byte> font)
    {
        if (font.Length < HeaderSize || BinaryPrimitives.ReadUInt32BigEndian(font) is not (TrueType or OpenType))
            return "it is no font";
        var count = BinaryPrimitives.ReadUInt16BigEndian(font[4..]);
        if (font.Length < HeaderSize + count * EntrySize)
            return "it is cut short";
        for (var i = 0; i < count; i++)
        {
            var entry = font.Slice(HeaderSize + i * EntrySize, EntrySize);
            var end = (long)BinaryPrimitives.ReadUInt32BigEndian(entry[8..]) + BinaryPrimitives.ReadUInt32BigEndian(entry[12..]);
            if (end > font.Length)
                return "it is cut short";
            if (_pictures.Contains(Encoding.ASCII.GetString(entry[..4])))
                return "its letters are pictures";
        }
        return null;
    }
}
