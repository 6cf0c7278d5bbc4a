using Engine;
using Pellwright.Server;

namespace Nimbril;

/// <summary>
/// Who plays. The user whom the game server has logged in and the player whose values are loaded are one, except when the login comes
/// after the start: then somebody else goes on until the account is loaded on the home screen.
/// </summary>
public static class CurrentPlayer
{
    private const string LastKey = "luid";

    private static readonly PerGame<string> _id = new(static () => "");
    private static readonly PerGame<string?> _accountID = new();

    /// <summary>
    /// Whose values are loaded; empty for a guest, whom the server doesn't know. Set <see cref="UserData.UserID"/>, which changes the
    /// folder, too.
    /// </summary>
    public static string ID
    {
        get => _id.Value;
        set => LocalPrefs.SetString(LastKey, _id.Value = value);
    }

    /// <summary>Whom the server has logged in; null for nobody.</summary>
    public static string? AccountID { get => _accountID.Value; set => _accountID.Value = value; }

    public static bool IsGuest => ID.Length == 0;

    /// <summary>The values are those of the logged-in user.</summary>
    public static bool HasAccount => !IsGuest && ID == AccountID;

    /// <summary>The logged-in user's values are still to be loaded.</summary>
    public static bool IsAccountLate => !string.IsNullOrEmpty(AccountID) && ID != AccountID;

    /// <summary>Who goes on without a login: the last player of this device, or a guest.</summary>
    public static string LastID
        => LocalPrefs.GetString(LastKey) is var id && FileHelper.IsPlainName(id) && HasFolder(id) ? id : "";

    /// <summary>
    /// The last player, when the server didn't know him, as it is another one or has lost him, and his game is still to go into the account
    /// that it gave this device instead. Else empty, also when he has chosen another account himself.
    /// </summary>
    public static string HomelessID
        => LastID is var id && id != AccountID && ServerHelper.LastLoginData is { LoginType: LoginType.DeviceID } ? id : "";

    /// <summary>Nobody has played on this device.</summary>
    public static bool IsFirst => !HasFolder(LastID);

    private static bool HasFolder(string id) => FileHelper.ExistsFolder(UserData.GetFolderName(id));
}
