using System;

namespace Nimbril;

/// <summary>Changes a group's stored texts in place.</summary>
public delegate void UpgradeDataHandler(IDictionary dict);

/// <content>Files of older versions.</content>
public abstract partial class GroupDataController
{
    /// <summary>Brings the group's texts, in the file or on the server, to the version of this game.</summary>
    public void UpgradeDataToCurrentVersion(IDictionary dict) => upgradeDataHandler?.Invoke(dict);

    public void UpgradeLocalDictionary() => UpgradeDataToCurrentVersion(_localDict);

    /// <summary>Calls back for every version after the stored one, and stores the last.</summary>
    public static void UpgradeData(IDictionary dict, string versionKey, int toVersion, Action<int> callback)
    {
        var version = dict.GetInt(versionKey);
        if (version >= toVersion)
            return;
        while (version < toVersion)
            callback(++version);
        dict.SetInt(versionKey, toVersion);
    }
}
