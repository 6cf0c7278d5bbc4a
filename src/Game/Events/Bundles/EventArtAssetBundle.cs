using Engine;

namespace Nimbril;

/// <summary>The drawings that the art bundles of all live events have. Each is null while its bundle is not loaded.</summary>
public abstract class EventArtAssetBundle<T> : LiveAssetBundle<T> where T : EventArtAssetBundle<T>, new()
{
    private readonly Sprite? _sagaIcon = null;
    private readonly Sprite? _unlockIcon = null;
    private readonly Sprite? _collectIcon = null;
    private readonly Sprite?[]? _winStreakIcons = null;

    /// <summary>For its icon beside the map.</summary>
    public static Sprite? SagaIcon => Instance?._sagaIcon;

    public static Sprite? UnlockIcon => Instance?._unlockIcon;

    /// <summary>What its points look like.</summary>
    public static Sprite? CollectIcon => Instance?._collectIcon;

    public static Sprite?[]? WinStreakIcons => Instance?._winStreakIcons;

    public static Sprite? GetWinStreakIcon(int streak) => WinStreakIcons.ForceGet(streak - 1);

    /// <summary>Any drawing of the bundle, by its path below "art" without the ending.</summary>
    public static Sprite? GetSpriteByName(string spriteName) => Instance?.Bundle?.GetSprite(spriteName);
}
