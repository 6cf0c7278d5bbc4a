using System.Collections.Generic;
using System.Linq;
using Engine;

namespace Nimbril;

/// <content>Pictures of what the live events count. When several events run, the first that has one shows it.</content>
public sealed partial class Manager
{
    /// <summary>Beside what a level will earn.</summary>
    public static Sprite? GetRewardCollectIcon(int multiple)
        => SeasonIcon ?? SpecialEventManager.GetEventCollectIcon(isDouble: multiple > 1)
            ?? (IsMiniEvent ? UIFactory.GetSpriteItemRewards(ItemType.ParkingJamTicket) : null) ?? PointsIcon;

    /// <summary>Of every event that the points of a win go to.</summary>
    public static IEnumerable<Sprite> AllCollectIcons => new[]
    {
        SeasonIcon,
        IsMiniEvent ? UIFactory.GetSpriteItemRewards(ItemType.ParkingJamTicket) : null,
        IsTournament ? EasterRaceAssetBundle.CollectIcon : null,
        IsRollAndWin ? RollAndWinAssetBundle.CollectIcon : null,
        DecoTakesPoints ? DecoSimulationAssetBundle.CollectIcon : null,
    }.OfType<Sprite>();

    public static Sprite? EventCollectIcon
        => OpenDecoIcon ?? SeasonIcon ?? SpecialEventManager.GetEventCollectIcon(isDouble: false) ?? PointsIcon;

    public static Sprite? DiceIcon => RollAndWinAssetBundle.DiceIcon;

    /// <summary>For each win in a row; null while no event counts them.</summary>
    public static Sprite?[]? WinStreakIcons
        => (IsTournament ? EasterRaceAssetBundle.WinStreakIcons : null) ?? (IsRollAndWin ? RollAndWinAssetBundle.WinStreakIcons : null)
            ?? (IsDecoSimulation ? DecoSimulationAssetBundle.WinStreakIcons : null);

    public static Sprite? GetWinStreakIcon(int streak) => streak < 1 ? null : WinStreakIcons.ForceGet(streak - 1);

    /// <summary>On the decoration map the points are its own, whatever else runs.</summary>
    private static Sprite? OpenDecoIcon
        => IsDecoSimulation && PanelHelper.IsOpen<IPopupDecoSimulation>() ? DecoSimulationAssetBundle.CollectIcon : null;

    private static Sprite? SeasonIcon => SeasonTakesPoints ? SeasonAssetBundle.CollectIcon : null;

    private static Sprite? PointsIcon
        => (IsTournament ? EasterRaceAssetBundle.CollectIcon : null) ?? (IsRollAndWin ? RollAndWinAssetBundle.CollectIcon : null)
            ?? (IsDecoSimulation ? DecoSimulationAssetBundle.CollectIcon : null);
}
