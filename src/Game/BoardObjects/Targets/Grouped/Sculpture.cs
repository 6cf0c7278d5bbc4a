using System.Collections.Generic;
using System.Numerics;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>Lies in the road under six bricks. When the last one has broken, it is collected at the end of the turn's matches.</summary>
public sealed class Sculpture : Entity
{
    /// <summary>Between two that leave in the same turn.</summary>
    public const float ClearDelayTime = 0.5f;

    /// <summary>At the goal counter, where it would else hide all.</summary>
    private const float ArrivalScale = 0.35f;

    private static readonly PerGame<List<Sculpture>> _sculptures = new(() => []);

    private int _brickCount;

    public override EntityType Type => EntityType.Sculpture;

    public override int Score => Configs.SculptureScore;

    public override Vector3 ScorePosition => transform.Position;

    public static (int Rows, int Columns) GetSize(bool isVertical) => isVertical ? (3, 2) : (2, 3);

    public void Construct(bool isVertical, bool isInfo)
    {
        InfoOnly = isInfo;
        var (rows, columns) = GetSize(isVertical);
        _brickCount = rows * columns;
        transform.Position = (CellPosition + CurrentBoard.GetCellPosition(Row + rows - 1, Column + columns - 1)) / 2;
        if (isInfo)
            return;
        for (var i = 0; i < _brickCount; i++)
        {
            var brick = _board.CreateSculptureBrick(Row + i / columns, Column + i % columns);
            brick.Construct(this, isInfo: false);
            brick.transform.SetParent(transform);
        }
        _sculptures.Value.Add(this);
        if (HasStatic(Type))
            return;
        AddStatic(Type, Clear);
        _board.SetHighlightTargets(HighlightAll).SetCheckTargets(CheckAll);
    }

    public static void Clear() => _sculptures.Value.Clear();

    internal void OnBrickBroken() => _brickCount--;

    public static void HighlightAll(Callback done)
        => _board.HighlightTargets(_sculptures.Value.Count,
            static (index, isSkip) => _sculptures.Value[index].OnHighlight(index, isSkip), done);

    /// <summary>One that leaves has changed its cell. The pass for that must come in this turn, or bollards would step twice.</summary>
    public static void CheckAll(Callback<bool> callback)
    {
        var bare = _sculptures.Value.FindAll(static sculpture => sculpture._brickCount < 1);
        _sculptures.Value.RemoveAll(bare.Contains);
        var flights = new TaskController();
        flights.Do(bare.Count, index => DelayCall(index * ClearDelayTime, () => bare[index].OnClear(flights.OnTaskFinished)),
            () => callback(bare.Count > 0));
    }

    public void OnClear(Callback? callback)
    {
        OnCollectFinished(Color);
        var duration = OnCollect(callback);
        gameObject.GetChild("Body")!.ScaleTo(ArrivalScale, duration);
    }
}

public static partial class Configs
{
    public const int SculptureScore = 350;
}
