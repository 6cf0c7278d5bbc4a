using System.Text.Json;
using Nimbril;

namespace Pellwright.Server;

/// <summary>The profile of a social account.</summary>
public sealed record FacebookInfo(string ID, string Name, string AvatarURL)
{
    public string Serialize() => JsonHelper.Join("id", ID, "name", Name, "avatarURL", AvatarURL);

    /// <summary>Null for an empty or damaged text.</summary>
    public static FacebookInfo? Deserialize(string? json)
        => json.TryParseJson(out var node) && node.ValueKind == JsonValueKind.Object
            ? new FacebookInfo(node.GetString("id"), node.GetString("name"), node.GetString("avatarURL"))
            : null;
}
