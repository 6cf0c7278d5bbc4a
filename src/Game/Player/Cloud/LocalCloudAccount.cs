using Nimbril.SavedGame;

namespace Nimbril;

/// <summary>The account of a copy that lies among the preferences: whoever played last on this device.</summary>
internal sealed class LocalCloudAccount
{
    public string UserID { get; private set; } = "";

    /// <summary>The preference that holds a key of the present player.</summary>
    public static string ToPreference(string key) => UserData.UserID.Length > 0 ? $"{UserData.UserID}_{key}" : key;

    public void Authenticate(AuthenticateCallback callback)
    {
        UserID = CurrentPlayer.LastID;
        callback(UserID.Length > 0 ? AuthenticateResult.Success : AuthenticateResult.Failed);
    }
}
