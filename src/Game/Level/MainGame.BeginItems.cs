using System;
using System.Linq;
using Engine;

namespace Nimbril;

/// <content>What the player takes with him into the next level. It is chosen on the map, and used up when the level begins.</content>
public sealed partial class MainGame
{
    private static readonly PerGame<int> _videoAddStartMoves = new();

    /// <summary>Stored, as they may be paid for on a day when no life is left to begin with.</summary>
    private static int BeginItems { get => LocalPrefs.GetInt("begin_items"); set => LocalPrefs.SetInt("begin_items", value); }

    /// <summary>The moves that a video before the level has earned.</summary>
    public static int VideoAddStartMoves { get => _videoAddStartMoves.Value; set => _videoAddStartMoves.Value = value; }

    public static void SetBeginItem(BeginItemType type, bool isOn)
        => BeginItems = isOn ? BeginItems | GetBit(type) : BeginItems & ~GetBit(type);

    private static bool HasBeginItem(BeginItemType type) => (BeginItems & GetBit(type)) != 0;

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
        EndLevelData.HasAddMoves = HasBeginItem(BeginItemType.AddMove);
        EndLevelData.UsedCoins += (int)((HasNextCar ? Configs.CoinsPerNextCar : 0) + (HasDoubleMana ? Configs.CoinsPerDoubleMana : 0)
            + (EndLevelData.HasAddMoves ? Configs.CoinsPerAddMoves : 0));
        if (EndLevelData.HasAddMoves)
            MoveController.Moves += Configs.MovesPerItemAddmoves;
        if (VideoAddStartMoves > 0)
            MoveController.Moves += VideoAddStartMoves;
        EndLevelData.AddStartMoves = VideoAddStartMoves;
        (BeginItems, VideoAddStartMoves) = (0, 0);
    }

    /// <summary>Each shines on the control where it helps.</summary>
    private void HighlightBeginItems()
    {
        var effects = EffectFactory.Instance;
        if (HasNextCar)
            _boosters.GetComponentInChildren<NextCarsView>()?.transform.Celebrate(effects?.HighlightNextCar);
        if (EndLevelData.HasAddMoves || EndLevelData.AddStartMoves > 0 || GameController.ExtraMoves > 0)
            HighlightAddMove();
        if (HasDoubleMana && HasGarage)
            _garageController.Icon.transform.Celebrate(effects?.HighlightDoubleMana);
    }

    private void HighlightAddMove() => MoveController.MovesText.transform.Celebrate(EffectFactory.Instance?.HighlightAddMove);
}
