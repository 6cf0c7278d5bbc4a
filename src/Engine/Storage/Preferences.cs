namespace Engine;

/// <summary>
/// Small values kept between starts: whole numbers, fractions and texts by key. Written together in one step, at
/// <see cref="Save"/>, every few seconds after a change, and when the game pauses or ends.
/// </summary>
public static class Preferences
{
    private static PreferenceStore Store => Game.Current.Preferences;

    public static int GetInt(string key, int otherwise = 0) => Store.Get(key) is int value ? value : otherwise;

    public static float GetFloat(string key, float otherwise = 0) => Store.Get(key) is float value ? value : otherwise;

    public static string GetText(string key, string otherwise = "") => Store.Get(key) as string ?? otherwise;

    public static void Set(string key, int value) => Store.Set(key, value);

    public static void Set(string key, float value) => Store.Set(key, value);

    public static void Set(string key, string value) => Store.Set(key, value);

    public static bool Has(string key) => Store.Get(key) is not null;

    public static void Delete(string key) => Store.Set(key, null);

    public static void DeleteAll() => Store.Clear();

    /// <summary>Their file could not be read, so that it is not written either.</summary>
    public static bool IsUnreadable => Store.IsUnreadable;

    /// <summary>False when the disk refused; the values stay and are tried again.</summary>
    public static bool Save() => Store.Save();
}
