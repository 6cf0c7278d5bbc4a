using System.Collections.Generic;
using Engine;

namespace Nimbril;

/// <content>Which feature to tell the player of, and which one to show on a level's button.</content>
public sealed partial class LevelUnlockFunctionScriptableObject
{
    /// <summary>In the order in which they are announced. What has no row here is never announced.</summary>
    private readonly UnlockFunctionData[] _unlockFunctionDatas = [];

    internal IReadOnlyList<UnlockFunctionData> UnlockFunctionDatas => _unlockFunctionDatas;

    /// <summary>The row of a feature; an empty one when it has none.</summary>
    public UnlockFunctionData GetUnlockFunctionData(UnlockFunctionType type)
    {
        foreach (var data in _unlockFunctionDatas)
        {
            if (data.unlockFunctionType == type)
                return data;
        }
        return default;
    }

    /// <summary>Whether a feature opens exactly at this level, which the player has not passed yet.</summary>
    public bool HasUnlockFunction(int level) => FindAt(level) is not null;

    /// <summary>The same, with the icon that the level's button shows.</summary>
    public bool HasUnlockFunction(int level, out Sprite? spriteIcon)
    {
        var data = FindAt(level);
        spriteIcon = data is null ? null : UIFactory.GetUnlockIcon(data.Value.unlockFunctionType);
        return data is not null;
    }

    /// <summary>The next feature to announce to a player who has passed this level.</summary>
    public bool HasUnlockFunction(int level, out UnlockFunctionData unlockFunctionData)
    {
        unlockFunctionData = default;
        if (!RemoteConfig.HasUnlockFunction(level))
            return false;
        foreach (var data in _unlockFunctionDatas)
        {
            if (data.Level > level || GamePrefs.IsFunctionUnlocked2(data.unlockFunctionType))
                continue;
            unlockFunctionData = data;
            return true;
        }
        return false;
    }

    private UnlockFunctionData? FindAt(int level)
    {
        if (!RemoteConfig.HasUnlockFunction(level) || GamePrefs.MaxLevel > level)
            return null;
        foreach (var data in _unlockFunctionDatas)
        {
            if (data.Level == level && !GamePrefs.IsFunctionUnlocked2(data.unlockFunctionType))
                return data;
        }
        return null;
    }
}
