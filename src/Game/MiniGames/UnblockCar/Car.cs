using System;
using System.Numerics;
using Engine;

namespace Nimbril.MiniGames.UnblockCar;

/// <summary>Slides along its axis under the finger. Its cell changes only when it is let go.</summary>
public class Car : Component
{
    public const float MoveThreshold = 0.01f;

    private UnblockCarBoardController _boardController = null!;
    private int _startRow;
    private int _startColumn;

    /// <summary>How far its centre can go in this drag.</summary>
    private float _minXY, _maxXY;
    private Vector3 _touchPos;

    public static Color PressedColor => new(0.7f, 0.7f, 0.7f, 1);

    public SpriteRenderer CarRenderer { get; set; } = null!;
    public int Row { get; set; }
    public int Column { get; set; }
    public int Length { get; private set; }
    public Direction Direction { get; private set; }
    public bool IsHorizontal => Direction.IsHorizontal();
    public int LastRow => IsHorizontal ? Row : Row + Length - 1;
    public int LastColumn => IsHorizontal ? Column + Length - 1 : Column;
    public float Width { get; private set; }
    public float Height { get; private set; }

    public float Left { get => X - Width / 2; set => X = value + Width / 2; }
    public float Right { get => X + Width / 2; set => X = value - Width / 2; }
    public float Top { get => Y + Height / 2; set => Y = value - Height / 2; }
    public float Bottom { get => Y - Height / 2; set => Y = value + Height / 2; }

    private float X { get => transform.Position.X; set => transform.Position = transform.Position with { X = value }; }
    private float Y { get => transform.Position.Y; set => transform.Position = transform.Position with { Y = value }; }

    public void Construct(CarData data, UnblockCarBoardController boardController)
    {
        _boardController = boardController;
        Construct(data, boardController.CellSize);
    }

    /// <summary>For a car that is only shown.</summary>
    public void Construct(CarData data, float cellSize)
    {
        (Row, Column) = (_startRow, _startColumn) = (data.Row, data.Column);
        data.GetLengthDirection(out var length, out var direction);
        (Length, Direction) = (length, direction);
        (Width, Height) = IsHorizontal ? (length * cellSize, cellSize) : (cellSize, length * cellSize);
    }

    public void Restart()
    {
        (Row, Column) = (_startRow, _startColumn);
        (Left, Top) = (_boardController.GetLeft(Column), _boardController.GetTop(Row));
        SetColor(Color.White);
    }

    public virtual void SetColor(Color color) => CarRenderer.Color = color;

    public virtual void SetMaskInteraction(bool isMasked) => CarRenderer.IsMasked = isMasked;

    /// <summary>By its cells, edges included.</summary>
    public bool Contains(Vector3 pos)
        => pos.X >= _boardController.GetLeft(Column) && pos.X <= _boardController.GetRight(LastColumn)
            && pos.Y <= _boardController.GetTop(Row) && pos.Y >= _boardController.GetBottom(LastRow);

    public bool OnTouchPressed(Vector3 pos)
    {
        if (!Contains(pos))
            return false;
        _boardController.GetClamp(this, out _minXY, out _maxXY);
        _touchPos = pos;
        OnPressed();
        return true;
    }

    public bool OnTouchMoved(Vector3 pos)
    {
        if (Math.Abs(GetDelta(pos)) > MoveThreshold)
            Follow(pos);
        return true;
    }

    public void OnTouchReleased(Vector3 pos)
    {
        Follow(pos);
        _boardController.FixCarPosition(this);
        OnReleased();
    }

    public void OnPressed() => SetColor(PressedColor);

    public void OnReleased()
    {
        SetColor(Color.White);
        SoundManager.PlaySound(UnblockCarConfig.Instance!.AudioDropCar);
    }

    private float GetDelta(Vector3 pos) => IsHorizontal ? pos.X - _touchPos.X : pos.Y - _touchPos.Y;

    private void Follow(Vector3 pos)
    {
        // Not Math.Clamp: for a car that is wedged in, rounding may put the minimum above the maximum.
        var centre = Math.Max(_minXY, Math.Min(_maxXY, (IsHorizontal ? X : Y) + GetDelta(pos)));
        if (IsHorizontal)
            X = centre;
        else
            Y = centre;
        _touchPos = pos;
    }

    protected Vector3 GetEndPos() => _boardController.GetEndPos(this);
}
