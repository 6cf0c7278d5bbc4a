using System.Collections.Generic;

namespace Nimbril.SavedGame;

/// <summary>Brings what older versions of the game have saved up to the form that <see cref="GameData"/> reads.</summary>
public static partial class VersionHandler
{
    /// <summary>The version of the data that this build writes.</summary>
    public const int Version = 26;

    /// <summary>Tells whether the body must be written back.</summary>
    /// <param name="movedPreferences">Gets the preferences whose values it has taken. Delete them when the body is saved.</param>
    public static bool UpdateLocalData(KeyValueList keyValues, List<string> movedPreferences)
        => UpdateData(new LocalDataController(keyValues), movedPreferences);

    /// <summary>Leaves the preferences as they are: this device's own game may still need them.</summary>
    public static bool UpdateCloudData(ICloud cloud) => UpdateData(new CloudDataController(cloud), []);

    /// <summary>A later version of the game has written it.</summary>
    public static bool IsUnknownVersion(ICloud cloud) => cloud.GetInt(Keys.Version, 0) > Version;

    private static bool UpdateData(IDataController data, List<string> movedPreferences)
    {
        if (data.HasKey(Keys.Version) || data.HasKey(Keys.DataVersion))
        {
            var isChanged = UpdateSpecialBundle(data);
            var version = data.GetInt(Keys.Version);
            if (version >= Version)
                return isChanged;
            new Migration(data, movedPreferences).Run(version);
        }
        data.SetInt(Keys.Version, Version);
        return true;
    }

    /// <summary>The offer's end was kept, now its beginning is. That change came without a new version.</summary>
    private static bool UpdateSpecialBundle(IDataController data)
    {
        if (!data.HasKey(Keys.SpecialBundleEndTime))
            return false;
        var end = data.GetDateTime(Keys.SpecialBundleEndTime);
        data.RemoveKey(Keys.SpecialBundleEndTime);
        if (data.HasKey(Keys.SpecialBundleStartTime) || end is not { Year: > 1 } date)
            return false;
        data.SetDateTime(Keys.SpecialBundleStartTime, date.AddSeconds(-Configs.SpecialBundleSeconds));
        return true;
    }

    public sealed class LocalDataController(KeyValueList values) : IDataController
    {
        public bool IsLocal => true;
        public bool HasKey(string key) => values.HasKey(key);
        public void RemoveKey(string key) => values.Remove(key);
        public int GetInt(string key, int defaultValue) => values.GetInt(key, defaultValue);
        public void SetInt(string key, int value) => values.SetInt(key, value);
        public long GetLong(string key, long defaultValue) => values.GetLong(key, defaultValue);
        public void SetLong(string key, long value) => values.SetLong(key, value);
        public float GetFloat(string key, float defaultValue) => values.GetFloat(key, defaultValue);
        public void SetFloat(string key, float value) => values.SetFloat(key, value);
        public string GetString(string key, string defaultValue) => values.GetString(key, defaultValue);
        public void SetString(string key, string value) => values.SetString(key, value);
        public override string ToString() => $"Local ({values.GetString(Keys.UserID)})";
    }

    public sealed class CloudDataController(ICloud cloud) : IDataController
    {
        public bool IsLocal => false;
        public bool HasKey(string key) => cloud.HasKey(key);
        public void RemoveKey(string key) => cloud.RemoveKey(key);
        public int GetInt(string key, int defaultValue) => cloud.GetInt(key, defaultValue);
        public void SetInt(string key, int value) => cloud.SetInt(key, value);
        public long GetLong(string key, long defaultValue) => cloud.GetLong(key, defaultValue);
        public void SetLong(string key, long value) => cloud.SetLong(key, value);
        public float GetFloat(string key, float defaultValue) => cloud.GetFloat(key, defaultValue);
        public void SetFloat(string key, float value) => cloud.SetFloat(key, value);
        public string GetString(string key, string defaultValue) => cloud.GetString(key, defaultValue);
        public void SetString(string key, string value) => cloud.SetString(key, value);
        public override string ToString() => $"Cloud ({cloud.GetString(Keys.UserID, "")})";
    }
}
