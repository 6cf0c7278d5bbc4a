using Engine;
using Nimbril;

/// <content>What the player is told of a level before he plays it.</content>
public static partial class PanelHelper
{
    private static readonly PerGame<LevelInfoType> _debugLevelInfoType = new();
    private static readonly PerGame<int> _winBrainOutPoints = new();
    private static readonly PerGame<int> _multipleBrainOutWinPoints = new(static () => 1);

    /// <summary>Shows this one for every level, to be looked at.</summary>
    public static LevelInfoType DebugLevelInfoType
    {
        get => _debugLevelInfoType.Value;
        set => _debugLevelInfoType.Value = value;
    }

    /// <summary>The points that the popup shows are what the puzzle is worth when it is played.</summary>
    public static void ShowBrainOut(Callback<int>? onPlay, Callback? onClose)
    {
        var popup = GetInstanceOr<IPopupBrainOut>(onClose);
        popup?.OnShow(level =>
        {
            MainGame.SetWinPoints(_winBrainOutPoints.Value, _multipleBrainOutWinPoints.Value);
            (_winBrainOutPoints.Value, _multipleBrainOutWinPoints.Value) = (0, 1);
            onPlay?.Invoke(level);
        }, onClose);
        SetExtraBrainOutReward(popup?.gameObject, GamePrefs.BrainOutCurrentLevel);
    }

    public static void SetExtraBrainOutReward(GameObject? popupObject, int level)
    {
        if (popupObject?.GetComponent<ISetExtralLevelInfo>() is not { } info)
            return;
        var hasPoints = Manager.GetWinPoints(LevelType.BrainOut, level, out var points, out var multiple);
        (_winBrainOutPoints.Value, _multipleBrainOutWinPoints.Value) = hasPoints ? (points, multiple) : (0, 1);
        info.SetReward(_winBrainOutPoints.Value, _multipleBrainOutWinPoints.Value);
    }
}
