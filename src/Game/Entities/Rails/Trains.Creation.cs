/*
 * Makes trains and trams from level data, checks that data, and names the templates and pictures
 * they use. ReadTrain and ReadTram look for a path through the given cell, and without one they
 * return null. Otherwise the matching Create method constructs the vehicle, and its head is
 * returned as the entity of the cell. CheckTrain tests the same data for both kinds and answers
 * null when it finds nothing to report.
 */
using System.Collections.Generic;
using System.Linq;
using Engine;

namespace Nimbril;

public sealed partial class Board
{
    public Train CreateTrain(int row, int column, Path path, int length)
    {
        var train = new Train();
        train.Construct(row, column, path, length);
        // Set after Construct, so Current doesn't name a half-built train.
        return Train.Current = train;
    }

    public Tram CreateTram(int row, int column, Path path, int length)
    {
        var tram = new Tram();
        tram.Construct(row, column, path, length);
        return tram;
    }

    [Kind(EntityType.Train, Goal = TargetType.HelpTrain)]
    internal Entity? ReadTrain(int row, int column)
        => GetPath(EntityType.Train, Train.Current is null ? 0 : 1, row, column) is { } path
            ? CreateTrain(row, column, path, GetCarriageCount()).Head
            : null;

    /// <summary>
    /// Tram.Count is the number of trams made before this one, so the third asks for its path with
    /// 2.
    /// </summary>
    [Kind(EntityType.Tram, Goal = TargetType.HelpTram)]
    internal Entity? ReadTram(int row, int column)
        => GetPath(EntityType.Tram, Tram.Count, row, column) is { } path ? CreateTram(row, column, path, GetCarriageCount()).Head : null;

    /// <summary>
    /// A missing number gives 0, which Train.Construct raises to 1: the head alone.
    /// </summary>
    private int GetCarriageCount() => LevelData.GetInt(_params, _createEntityParams.ParamCount, defaultValue: 0);
}

public sealed partial class LevelData
{
    private const int MaxCarriages = 20;

    [TokenCheck(EntityType.Train)]
    [TokenCheck(EntityType.Tram)]
    internal string? CheckTrain(int row, int column, int[] numbers)
    {
        if (GetPath(GetEntityType(numbers), row, column) is not { } path)
            return CheckPathVehicle(row, column, numbers);
        if (numbers[1] is < 1 or > MaxCarriages)
            return $"must have 1 to {MaxCarriages} carriages";
        var behind = new List<Point>();
        path.BrowseCells((pathRow, pathColumn) =>
        {
            // Putting each point in front leaves the head's cell at 0 and the nearest cell behind
            // it at 1.
            behind.Insert(0, new Point(pathRow, pathColumn));
            return !behind[0].IsAt(row, column);
        });
        // Skips the head and takes one cell per further carriage. With cells a, b, c and the head
        // on c, three carriages need b and a; five need the same two, as the rest wait outside the
        // board.
        return behind.Take(1..numbers[1]).All(point => HasRoom(point.row, point.column)) ? null : "has no room for its carriages";
    }
}

public sealed partial class EntityFactory
{
    public GameObject TrainCarriage => GetTemplate("Train");

    public TripleSprite TrainHeads => GetViews("vehicles/train-head");

    public TripleSprite TrainCarriages => GetViews("vehicles/train-carriage");

    public GameObject TrainRailroad => GetTemplate("TrainRailroad");

    public GameObject TramCarriage => GetTemplate("Tram");

    public TripleSprite TramHeads => GetViews("vehicles/tram-head");

    public TripleSprite TramCarriages => GetViews("vehicles/tram-carriage");

    public GameObject TramRailroad => GetTemplate("TramRailroad");
}

public sealed partial class SpriteFactory
{
    public DoubleSprite RailroadHighlights => new(Load("effects/rails-shine"), Load("effects/rails-shine-bend"));

    /// <summary>Its rails lie as far apart as those of the train.</summary>
    public DoubleSprite TramRailroadHighlights => RailroadHighlights;
}
