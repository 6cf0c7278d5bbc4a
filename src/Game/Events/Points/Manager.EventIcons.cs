using Engine;

namespace Nimbril;

/// <content>Pictures of what the live events count. When several events run, the first that has one shows it.</content>
public sealed partial class Manager
{
    private static readonly string[] _medals = ["bronze", "silver", "gold"];

    /// <summary>Beside what a level will earn.</summary>
    public static Sprite? GetRewardCollectIcon(int multiple)
        => SeasonIcon ?? SpecialEventManager.GetEventCollectIcon(isDouble: multiple > 1)
            ?? (IsMiniEvent ? UIFactory.GetSpriteItemRewards(ItemType.ParkingJamTicket) : null) ?? PointsIcon;

    public static Sprite? EventCollectIcon => SeasonIcon ?? SpecialEventManager.GetEventCollectIcon(isDouble: false) ?? PointsIcon;

    /// <summary>For each win in a row; none while no event counts them.</summary>
    public static Sprite?[]? WinStreakIcons
        => IsTournament || IsRollAndWin || IsDecoSimulation
            ? System.Array.ConvertAll(_medals, static medal => Resources.Load<Sprite>("icons/icon-medal-" + medal))
            : null;

    public static Sprite? GetWinStreakIcon(int streak) => streak < 1 ? null : WinStreakIcons.ForceGet(streak - 1);

    private static Sprite? SeasonIcon => GamePrefs.DuringSeason ? Resources.Load<Sprite>("icons/icon-pass") : null;

    private static Sprite? PointsIcon
        => IsTournament ? Resources.Load<Sprite>("icons/icon-trophy")
            : IsRollAndWin ? Resources.Load<Sprite>("icons/icon-dice")
            : IsDecoSimulation ? Resources.Load<Sprite>("icons/icon-house")
            : null;
}
