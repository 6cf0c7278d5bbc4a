using System;
using System.Collections.Generic;
using System.Text.Json.Serialization;

namespace Pellwright.Server.Local;

/// <summary>
/// All that the stand-in server knows. To try a command, a mail or a gift, write it into the file while the game is closed.
/// </summary>
internal sealed class ServerStore
{
    public Dictionary<string, StoredUser> Users { get; set; } = [];
    public Dictionary<string, StoredDevice> Devices { get; set; } = [];
    public List<GiftData> FreeGifts { get; set; } = [];
    public List<Gift> Gifts { get; set; } = [];

    /// <summary>By the id of the tournament: each has one table.</summary>
    public Dictionary<string, StoredTable> Tables { get; set; } = [];

    /// <summary>By link: the devices that came through it.</summary>
    public Dictionary<string, HashSet<string>> Referrals { get; set; } = [];
}

internal sealed class StoredUser
{
    public DateTime Created { get; set; }
    public Dictionary<string, string> Values { get; set; } = [];
    public Dictionary<LinkType, string> Links { get; set; } = [];
    public string Country { get; set; } = "";
    public int MaxLevel { get; set; }
    public int Stars { get; set; }
    public bool IsUnranked { get; set; }
    public string SharedLink { get; set; } = "";
    public List<RemoteCommandData> Commands { get; set; } = [];
    public List<MailData> Mails { get; set; } = [];
}

internal sealed class StoredDevice
{
    public List<string> UserIDs { get; set; } = [];
    public Dictionary<string, string> Values { get; set; } = [];
}

internal sealed class StoredTable
{
    public DateTime Opened { get; set; }

    /// <summary>By user id.</summary>
    public Dictionary<string, int> Points { get; set; } = [];
}

[JsonSerializable(typeof(ServerStore))]
[JsonSourceGenerationOptions(WriteIndented = true, RespectNullableAnnotations = true)]
internal sealed partial class ServerStoreJson : JsonSerializerContext;
