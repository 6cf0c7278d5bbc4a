/*
 * Supplies the airliner's size, pictures, score and tuning to the flow that RunwayController runs.
 * The instance overrides serve play on the board, while the static methods hide those of the base
 * and pass the same values for callers that have no controller. A changed value must therefore
 * reach both ways.
 */
using System.Numerics;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>A runway two cells wide, for an airliner.</summary>
public sealed class Runway2Controller : RunwayController
{
    public const int Width = 2;

    public override EntityType PadType => EntityType.Runway2;

    public override GameObject PadPrefab => EntityFactory.Instance!.GetRunway2(_direction);

    public override TargetType TargetType => TargetType.HelpAircraft;

    public override int Score => Configs.AircraftScore;

    /// <summary>
    /// Sets the strip's width as well as the square on which the airliner stops, so it blocks four
    /// cells.
    /// </summary>
    public override int PlaneSize => Width;

    protected override GameObject PlanePrefab => EntityFactory.Instance!.Aircraft;

    protected override TripleSprite PlaneSprites => EntityFactory.Instance!.Aircrafts;

    protected override Sprite? CrossSprite => EntityFactory.Instance!.Runway2Cross;

    protected override RunwayParams RunwayParams => Config.Runway2Params;

    /// <summary>
    /// The length stands for both rows and columns, as only the one along the direction is used.
    /// </summary>
    public static new void SetPadSize(IBoard board, GameObject pad, Direction direction, int length)
        => SetPadSize(board, pad, direction, length, length, Config.Runway2Params.PadOffset);

    public static new GameObject CreatePlane(
        IBoard board, GameObject pad, Direction direction, int rowCount, int columnCount, Vector3 endPosition, out ActionX action)
        => CreatePlane(EntityFactory.Instance!.Aircraft, EntityFactory.Instance.Aircrafts, Config.Runway2Params,
            board, pad, direction, rowCount, columnCount, endPosition, out action);

    public static new void AddCross(IBoard board, GameObject pad, int padSortingOrder, Vector3 position)
        => AddCross(board, pad, padSortingOrder, EntityFactory.Instance!.Runway2Cross, Width, position, Config.Runway2Params.CrossOffsetY);
}

public static partial class Configs
{
    public const int AircraftScore = 350;
}
