namespace Nimbril;

/// <summary>What this device remembers of one user of the game server.</summary>
public sealed class UserLocalData
{
    private readonly string _userID;
    private string _country = "";

    private UserLocalData(string userID) => _userID = userID;

    public string UserID => _userID;

    public string Country { get => _country; set => _country = value; }

    // The id comes from outside, and the preferences hold other values too.
    private string PreferenceKey => "user." + _userID;

    public static UserLocalData Get(string userID)
    {
        var data = new UserLocalData(userID);
        data._country = KeyValueList.Deserialize(LocalPrefs.GetString(data.PreferenceKey)).GetString(Keys.Country) ?? "";
        return data;
    }

    public void Save() => LocalPrefs.SetString(PreferenceKey, Country.Length == 0 ? "" : $"[{Keys.Country}:{Country}]");

    /// <summary>The stored country, else the device's, which is stored then.</summary>
    public static string GetCountry(string userID)
    {
        var data = Get(userID);
        if (data.Country.Length == 0 && Cached.Country != Configs.TEXT_NONE)
        {
            data.Country = Cached.Country;
            data.Save();
        }
        return data.Country;
    }

    public static class Keys
    {
        public const string Country = "a";
    }
}
