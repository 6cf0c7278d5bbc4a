using Engine;
using Nimbril;

/// <content>Looks at the popups that no level has at present.</content>
public static partial class PanelHelper
{
    private static readonly PerGame<LevelInfoType> _debugLevelInfoType = new();

    /// <summary>Shows this one for every level, to be looked at.</summary>
    public static LevelInfoType DebugLevelInfoType
    {
        get => _debugLevelInfoType.Value;
        set => _debugLevelInfoType.Value = value;
    }

    /// <summary>Opens the popup that <see cref="DebugLevelInfoType"/> names; that with the row of wins only while there is one.</summary>
    public static GameObject? GetLevelInfoDebug(int level, Callback<int>? onPlay, bool viaItem, LevelType levelType, Callback? onClose)
    {
        var wanted = DebugLevelInfoType;
        var hasWinstreak = wanted is LevelInfoType.NormalWinstreak or LevelInfoType.BeginBoosterWinstreak && HasWinstreak(level, levelType);
        var type = GetLevelInfoType(LevelType.Saga, hasWinstreak,
            wanted is LevelInfoType.BeginBooster or LevelInfoType.BeginBoosterWinstreak);
        return OpenLevelInfo(type, level, onPlay, viaItem, levelType, onClose);
    }
}
