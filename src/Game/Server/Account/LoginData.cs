using System.Text.Json;
using Nimbril;

namespace Pellwright.Server;

public enum LoginType
{
    None,
    UserID,
    DeviceID,
    FacebookID,
    GooglePlayID,
    GameCenterID,
}

/// <summary>A login that succeeded.</summary>
/// <param name="LoginID">What it was made with: the id of the device, the user or the outside account.</param>
public sealed record LoginData(LoginType LoginType = LoginType.None, string LoginID = "", string UserID = "")
{
    public string Serialize() => JsonHelper.Join("loginType", (int)LoginType, "loginID", LoginID, "userID", UserID);

    /// <summary>Null for an empty or damaged text.</summary>
    public static LoginData? Deserialize(string? json)
        => json.TryParseJson(out var node) && node.ValueKind == JsonValueKind.Object
            ? new LoginData((LoginType)node.GetInt("loginType"), node.GetString("loginID"), node.GetString("userID"))
            : null;

    public override string ToString() => Serialize();
}
