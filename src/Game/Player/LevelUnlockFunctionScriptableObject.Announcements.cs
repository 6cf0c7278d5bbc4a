using Engine;

namespace Nimbril;

/// <content>Which feature to tell the player of, and which one to show on a level's button.</content>
public sealed partial class LevelUnlockFunctionScriptableObject
{
    /// <summary>An empty one for a feature that is never announced.</summary>
    public UnlockFunctionData GetUnlockFunctionData(UnlockFunctionType type) => Feature.Find(type)?.Data ?? default;

    /// <summary>Whether winning this level, which the player has yet to do, opens a feature.</summary>
    public bool HasUnlockFunction(int level) => HasUnlockFunction(level, out Sprite? _);

    /// <summary>The same, with the icon that the level's button shows.</summary>
    public bool HasUnlockFunction(int level, out Sprite? spriteIcon)
    {
        var opened = RemoteConfig.HasUnlockFunction(level) && GamePrefs.MaxLevel <= level ? FindWaiting(level + 1, level + 1) : null;
        spriteIcon = opened is null ? null : UIFactory.GetUnlockIcon(opened.Data.unlockFunctionType);
        return opened is not null;
    }

    /// <summary>The next feature to announce to a player who has won this level.</summary>
    public bool HasUnlockFunction(int level, out UnlockFunctionData unlockFunctionData)
    {
        var next = RemoteConfig.HasUnlockFunction(level) ? FindWaiting(int.MinValue, level + 1) : null;
        unlockFunctionData = next?.Data ?? default;
        return next is not null;
    }

    /// <summary>The first feature that opens at one of these levels and is still to be announced.</summary>
    private static Feature? FindWaiting(int firstLevel, int lastLevel)
    {
        Feature? first = null;
        foreach (var feature in Feature.All)
        {
            var data = feature.Data;
            if (data.Level >= firstLevel && data.Level <= lastLevel && !(first?.Data.Level <= data.Level)
                && !GamePrefs.IsFunctionUnlocked2(data.unlockFunctionType))
                first = feature;
        }
        return first;
    }
}
