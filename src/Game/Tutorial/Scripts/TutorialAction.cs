using System;
using System.Collections.Generic;
using System.Linq;
using Engine;

namespace Nimbril.Tutorials;

public enum ActionType
{
    PushCar,
    DeployCar,
    HintCar,
}

/// <summary>One car of a level's tutorial. Its text is numbers joined by "_": the kind, the car, and what the kind needs.</summary>
public abstract record TutorialAction(CarType CarType)
{
    public abstract ActionType ActionType { get; }

    /// <summary>The actions of a list joined by "|". What can't be read is logged and left out.</summary>
    public static void ParseActions(string? text, Callback<TutorialAction> callback)
    {
        foreach (var actionText in (text ?? "").Split('|', StringSplitOptions.RemoveEmptyEntries))
        {
            if (Deserialize(actionText) is { } action)
                callback(action);
        }
    }

    /// <inheritdoc cref="ParseActions"/>
    public static List<TutorialAction> CreateActions(string? text)
    {
        List<TutorialAction> actions = [];
        ParseActions(text, actions.Add);
        return actions;
    }

    /// <summary>A field that is missing or no number reads as 0.</summary>
    public static TutorialAction? Deserialize(string text)
    {
        var fields = Array.ConvertAll(text.Split('_'), static field => field.ToInt());
        var carType = (CarType)Field(1);
        TutorialAction? action = carType is < CarType.RedCar or > CarType.PoliceCar ? null : (ActionType)Field(0) switch
        {
            ActionType.PushCar => new PushCar(carType),
            ActionType.DeployCar => ReadDeploy(),
            ActionType.HintCar => new HintCar(carType, Field(2), Field(3), Field(4) > 0),
            _ => null,
        };
        if (action is null)
            Log.Warning($"The tutorial action \"{text}\" can't be read.");
        return action;

        int Field(int index) => fields.ElementAtOrDefault(index);

        DeployCar ReadDeploy()
        {
            // Cells come in pairs, so an odd field is the flag.
            var hasFlag = fields.Length > 6 && fields.Length % 2 == 1;
            return new DeployCar(carType, Field(2), Field(3), (Direction)(Field(4) - 1), Field(5) > 0, hasFlag && Field(6) > 0, [])
                .AddHighlightCells(fields.Skip(hasFlag ? 7 : 6).Chunk(2).Select(static pair => new Point(pair[0], pair[1])));
        }
    }

    public virtual string Serialize() => $"{(int)ActionType}_{(int)CarType}";
}

/// <summary>Only puts the car into the queue.</summary>
public sealed record PushCar(CarType CarType) : TutorialAction(CarType)
{
    public override ActionType ActionType => ActionType.PushCar;
}

/// <summary>The player must send the car in at this deployer.</summary>
/// <param name="HighlightCells">Stand in front of the overlay meanwhile.</param>
public sealed record DeployCar(
    CarType CarType, int Row, int Column, Direction EndDirection, bool FlipHand, bool HideOverlay, IReadOnlyList<Point> HighlightCells)
    : TutorialAction(CarType)
{
    public override ActionType ActionType => ActionType.DeployCar;

    public DeployCar AddHighlightCell(int row, int column) => AddHighlightCells([new Point(row, column)]);

    /// <summary>A rectangle from its top left cell, row by row.</summary>
    public DeployCar AddHighlightCells(int row, int column, int width, int height) => AddHighlightCells(
        from down in Enumerable.Range(0, Math.Max(0, height))
        from across in Enumerable.Range(0, Math.Max(0, width))
        select new Point(row + down, column + across));

    public DeployCar AddHighlightCells(IEnumerable<Point> cells) => this with { HighlightCells = [.. HighlightCells, .. cells] };

    public override string Serialize() => $"{base.Serialize()}_{Row}_{Column}_{(int)EndDirection + 1}_{(FlipHand ? 1 : 0)}"
        + (HideOverlay ? "_1" : "") + string.Concat(HighlightCells.Select(static cell => $"_{cell.row}_{cell.column}"));
}

/// <summary>A hint shows this deployer, and the player may choose another.</summary>
public sealed record HintCar(CarType CarType, int Row, int Column, bool FlipHand) : TutorialAction(CarType)
{
    public override ActionType ActionType => ActionType.HintCar;

    public override string Serialize() => $"{base.Serialize()}_{Row}_{Column}_{(FlipHand ? 1 : 0)}";
}
