using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Numerics;
using System.Text;
using Nimbril.SavedGame;

namespace Nimbril;

/// <summary>
/// The bytes of the game's own files: one text between a fixed head and an end mark, or one of the two classes that are
/// stored as a whole. Nothing in a file can make the reader create anything else.
/// </summary>
internal static class GameFile
{
    private const byte TextRecord = 6;
    private const byte ClassRecord = 5;
    private const byte End = 11;
    private const int RootId = 1;

    private static readonly UTF8Encoding _strict = new(encoderShouldEmitUTF8Identifier: false, throwOnInvalidBytes: true);

    private static ReadOnlySpan<byte> Head => [0, 1, 0, 0, 0, 0xFF, 0xFF, 0xFF, 0xFF, 1, 0, 0, 0, 0, 0, 0, 0];

    public static byte[] Write(object data)
    {
        using var stream = new MemoryStream();
        using var writer = new BinaryWriter(stream);
        writer.Write(Head);
        writer.Write(data is string ? TextRecord : ClassRecord);
        writer.Write(RootId);
        switch (data)
        {
            case string text:
                writer.Write(text);
                break;
            case TextData text:
                writer.Write(nameof(TextData));
                writer.Write(text.Text);
                break;
            case List<GameDataManager.UserData> users:
                writer.Write(nameof(GameDataManager.UserData));
                writer.Write(users.Count);
                foreach (var user in users)
                {
                    writer.Write(user.ID ?? "");
                    writer.Write(user.Json);
                    writer.Write(GetChecksum(user));
                }
                break;
            default:
                throw new ArgumentException($"A game file can't hold a {data.GetType().Name}.", nameof(data));
        }
        writer.Write(End);
        return stream.ToArray();
    }

    /// <summary>Null for a file of another kind; an <see cref="IOException"/> or a decoder's fault for a broken one.</summary>
    public static object? Read(byte[] content)
    {
        using var reader = new BinaryReader(new MemoryStream(content), _strict);
        if (!reader.ReadBytes(Head.Length).AsSpan().SequenceEqual(Head))
            return null;
        var record = reader.ReadByte();
        if (reader.ReadInt32() != RootId)
            return null;
        var data = record switch
        {
            TextRecord => reader.ReadString(),
            ClassRecord => ReadClass(reader),
            _ => null,
        };
        return reader.ReadByte() == End && reader.BaseStream.Position == content.Length ? data : null;
    }

    private static object? ReadClass(BinaryReader reader)
    {
        switch (reader.ReadString())
        {
            case nameof(TextData):
                return new TextData(reader.ReadString());
            case nameof(GameDataManager.UserData):
                var users = new List<GameDataManager.UserData>();
                for (var count = reader.ReadInt32(); count > 0; count--)
                {
                    users.Add(new GameDataManager.UserData(reader.ReadString(), reader.ReadString()));
                    if (reader.ReadUInt32() != GetChecksum(users[^1]))
                        return null;
                }
                return users;
            default:
                return null;
        }
    }

    /// <summary>A wrong digit in a saved game would go unnoticed without.</summary>
    private static uint GetChecksum(GameDataManager.UserData user)
        => Encoding.UTF8.GetBytes(user.ID + user.Json).Aggregate(uint.MaxValue, BitOperations.Crc32C);
}
