using System;
using System.Buffers.Binary;
using System.IO;
using System.IO.Compression;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Keeps textures as PNG files. It reads those that it wrote, not every kind that there is.</summary>
public static class Png
{
    public const int LargestSide = 4096;

    private const int HeaderLength = 13;

    private static ReadOnlySpan<byte> Signature => [137, 80, 78, 71, 13, 10, 26, 10];

    /// <summary>After the size: eight bits for each of four colours, nothing special.</summary>
    private static ReadOnlySpan<byte> Format => [8, 6, 0, 0, 0];

    public static byte[] Write(Texture texture)
    {
        using var rows = new MemoryStream();
        using (var packed = new ZLibStream(rows, CompressionLevel.Fastest, leaveOpen: true))
        {
            for (var y = texture.Height - 1; y >= 0; y--)
            {
                packed.WriteByte(0);
                packed.Write(MemoryMarshal.AsBytes(texture.Pixels.Slice(y * texture.Width, texture.Width)));
            }
        }
        Span<byte> header = stackalloc byte[HeaderLength];
        BinaryPrimitives.WriteInt32BigEndian(header, texture.Width);
        BinaryPrimitives.WriteInt32BigEndian(header[4..], texture.Height);
        Format.CopyTo(header[8..]);

        using var file = new MemoryStream();
        file.Write(Signature);
        WriteChunk(file, "IHDR"u8, header);
        WriteChunk(file, "IDAT"u8, rows.ToArray());
        WriteChunk(file, "IEND"u8, []);
        return file.ToArray();
    }

    private static void WriteChunk(MemoryStream file, ReadOnlySpan<byte> type, ReadOnlySpan<byte> content)
    {
        Span<byte> number = stackalloc byte[4];
        BinaryPrimitives.WriteInt32BigEndian(number, content.Length);
        file.Write(number);
        file.Write(type);
        file.Write(content);
        BinaryPrimitives.WriteUInt32BigEndian(number, ~Check(Check(uint.MaxValue, type), content));
        file.Write(number);
    }

    private static uint Check(uint sum, ReadOnlySpan<byte> content)
    {
        foreach (var part in content)
        {
            sum ^= part;
            for (var bit = 0; bit < 8; bit++)
                sum = sum >> 1 ^ (sum & 1) * 0xEDB88320;
        }
        return sum;
    }

    /// <summary>Throws an <see cref="IOException"/> or an <see cref="InvalidDataException"/> for anything else.</summary>
    public static Texture Read(byte[] file)
    {
        var header = file.AsSpan(Math.Min(file.Length, Signature.Length + 8));
        if (!file.AsSpan().StartsWith(Signature) || header.Length < HeaderLength || !header[8..].StartsWith(Format))
            throw new InvalidDataException("This is no picture of this kind.");
        var width = BinaryPrimitives.ReadInt32BigEndian(header);
        var height = BinaryPrimitives.ReadInt32BigEndian(header[4..]);
        if (width is < 1 or > LargestSide || height is < 1 or > LargestSide)
            throw new InvalidDataException("The picture has no possible size.");

        // The rows follow the header's checksum and their own length and name.
        using var rows = new MemoryStream(file);
        rows.Position = Signature.Length + 8 + HeaderLength + 4 + 8;
        using var unpacked = new ZLibStream(rows, CompressionMode.Decompress);
        var texture = new Texture(width, height);
        for (var y = height - 1; y >= 0; y--)
        {
            if (unpacked.ReadByte() != 0)
                throw new InvalidDataException("The picture is cut off, or of another kind.");
            unpacked.ReadExactly(MemoryMarshal.AsBytes(texture.Pixels.Slice(y * width, width)));
        }
        return texture;
    }
}
