using System;
using System.Linq;
using Engine;

namespace Nimbril;

/// <content>What the player takes with him into the next level. It is chosen on the map, and used up when the level begins.</content>
public sealed partial class MainGame
{
    private static readonly PerGame<int> _beginItems = new();

    /// <summary>
    /// More moves are paid for, for another try at this kind of level. Stored until the first car is sent: there may be no life left
    /// for a try today, and a closed window must not cost them.
    /// </summary>
    public static bool HasPaidMoves { get => LocalPrefs.GetBool(PaidMovesKey); set => LocalPrefs.SetBool(PaidMovesKey, value); }

    private static string PaidMovesKey => $"paid_moves_{(int)LevelType}";

    /// <summary>The moves that videos have earned for a level of the map. They wait in the same way.</summary>
    public static int VideoAddStartMoves { get => LocalPrefs.GetInt("video_moves"); set => LocalPrefs.SetInt("video_moves", value); }

    public static void SetBeginItem(BeginItemType type, bool isOn)
        => _beginItems.Value = isOn ? _beginItems.Value | GetBit(type) : _beginItems.Value & ~GetBit(type);

    private static bool HasBeginItem(BeginItemType type) => (_beginItems.Value & GetBit(type)) != 0;

    private static int GetBit(BeginItemType type) => type == BeginItemType.Non ? 0 : 1 << (int)type;

    /// <summary>Takes the chosen ones out of the player's stock.</summary>
    public static void UseBeginItem()
    {
        if (HasBeginItem(BeginItemType.NextCar))
            GamePrefs.NextCars = Math.Max(0, GamePrefs.NextCars - 1);
        if (HasBeginItem(BeginItemType.AddMove))
            GamePrefs.AddMoves = Math.Max(0, GamePrefs.AddMoves - 1);
        if (HasBeginItem(BeginItemType.DoubleMana))
            GamePrefs.DoubleManas = Math.Max(0, GamePrefs.DoubleManas - 1);
        foreach (var type in Enum.GetValues<BeginItemType>().Where(HasBeginItem))
            AnalyticsManager.LogUseBeginItem(type);
    }

    private void InitBeginItems()
    {
        HasNextCar = HasBeginItem(BeginItemType.NextCar);
        HasDoubleMana = HasBeginItem(BeginItemType.DoubleMana);
        EndLevelData.HasAddMoves = HasBeginItem(BeginItemType.AddMove) || HasPaidMoves;
        EndLevelData.UsedCoins += (int)((HasNextCar ? Configs.CoinsPerNextCar : 0) + (HasDoubleMana ? Configs.CoinsPerDoubleMana : 0)
            + (EndLevelData.HasAddMoves ? Configs.CoinsPerAddMoves : 0));
        if (EndLevelData.HasAddMoves)
            MoveController.Moves += Configs.MovesPerItemAddmoves;
        EndLevelData.AddStartMoves = IsSagaLevel ? VideoAddStartMoves : 0;
        MoveController.Moves += EndLevelData.AddStartMoves;
        _beginItems.Value = 0;
    }

    /// <summary>Each shines on the control where it helps.</summary>
    private void HighlightBeginItems()
    {
        var effects = EffectFactory.Instance;
        if (HasNextCar)
            _boosters.GetComponentInChildren<NextCarsView>()?.transform.Celebrate(effects?.HighlightNextCar);
        if (MoveController.Moves > LevelData.MoveCount)
            HighlightAddMove();
        if (HasDoubleMana && HasGarage)
            _garageController.Icon.transform.Celebrate(effects?.HighlightDoubleMana);
    }

    private void HighlightAddMove() => MoveController.MovesText.transform.Celebrate(EffectFactory.Instance?.HighlightAddMove);
}
