using Engine;

namespace Nimbril;

/// <content>Points for the live events. They are known before the level, and the player's once it is won.</content>
public sealed partial class MainGame
{
    private static readonly PerGame<int> _winPoints = new();
    private static readonly PerGame<int> _winPoints2 = new();
    private static readonly PerGame<int> _multipleReward = new(static () => 1);

    /// <summary>What the level is worth.</summary>
    public static int WinPoints { get => _winPoints.Value; set => _winPoints.Value = value; }

    /// <summary>What the last win has brought.</summary>
    public static int WinPoints2 { get => _winPoints2.Value; set => _winPoints2.Value = value; }

    /// <summary>How often the points are counted; <see cref="WinPoints"/> has it in it.</summary>
    public static int MultipleReward { get => _multipleReward.Value; set => _multipleReward.Value = value; }

    /// <summary>Giving this level up would end a row of wins that multiplies the points.</summary>
    public static bool ShowConfirmLostFirstWinPoints()
        => Manager.HasExtraBonus && IsSagaLevel && Active && Instance.Level == GamePrefs.MaxLevel;

    internal static void SetWinPoints(int points, int multiple) => (WinPoints, MultipleReward) = (points * multiple, multiple);
}
