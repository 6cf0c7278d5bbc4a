using Engine;

namespace Nimbril;

/// <content>Which feature to tell the player of, and which one to show on a level's button.</content>
public sealed partial class LevelUnlockFunctionScriptableObject
{
    /// <summary>In the order in which they are announced. A feature without a row here comes after them, with its own.</summary>
    private readonly UnlockFunctionData[] _unlockFunctionDatas = [];

    /// <summary>An empty one for a feature that is never announced.</summary>
    public UnlockFunctionData GetUnlockFunctionData(UnlockFunctionType type)
    {
        foreach (var row in _unlockFunctionDatas)
        {
            if (row.unlockFunctionType == type)
                return row;
        }
        return Feature.Find(type)?.Data ?? default;
    }

    /// <summary>Whether winning this level, which the player has yet to do, opens a feature.</summary>
    public bool HasUnlockFunction(int level) => HasUnlockFunction(level, out Sprite? _);

    /// <summary>The same, with the icon that the level's button shows.</summary>
    public bool HasUnlockFunction(int level, out Sprite? spriteIcon)
    {
        var opened = RemoteConfig.HasUnlockFunction(level) && GamePrefs.MaxLevel <= level ? FindWaiting(level, level) : null;
        spriteIcon = opened is { } row ? UIFactory.GetUnlockIcon(row.unlockFunctionType) : null;
        return opened is not null;
    }

    /// <summary>The next feature to announce to a player who has won this level.</summary>
    public bool HasUnlockFunction(int level, out UnlockFunctionData unlockFunctionData)
    {
        var next = RemoteConfig.HasUnlockFunction(level) ? FindWaiting(int.MinValue, level) : null;
        unlockFunctionData = next ?? default;
        return next is not null;
    }

    /// <summary>The first feature that one of these levels opens and that is still to be announced.</summary>
    private UnlockFunctionData? FindWaiting(int firstLevel, int lastLevel)
    {
        foreach (var row in _unlockFunctionDatas)
        {
            if (IsWaiting(row))
                return row;
        }
        UnlockFunctionData? first = null;
        foreach (var feature in Feature.All)
        {
            var row = GetUnlockFunctionData(feature.Data.unlockFunctionType);
            if (IsWaiting(row) && !(first?.Level <= row.Level))
                first = row;
        }
        return first;

        bool IsWaiting(UnlockFunctionData row)
            => row.Level >= firstLevel && row.Level <= lastLevel && !GamePrefs.IsFunctionUnlocked2(row.unlockFunctionType);
    }
}
