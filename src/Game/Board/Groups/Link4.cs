using System.Collections.Generic;

namespace Nimbril;

/// <summary>Something linked to its four neighbours. A link always goes both ways.</summary>
public class Link4<T> where T : class
{
    private const int RunLength = 3;

    private T? _data;
    private Link4<T>? _left;
    private Link4<T>? _up;
    private Link4<T>? _right;
    private Link4<T>? _down;

    public Link4()
    {
    }

    public Link4(T data) => _data = data;

    public T? Data
    {
        get => _data;
        set => _data = value;
    }

    public Link4<T>? Left => _left;

    public Link4<T>? Up => _up;

    public Link4<T>? Right => _right;

    public Link4<T>? Down => _down;

    public int LeftLinkCount => Count(Direction.Left);

    public int UpLinkCount => Count(Direction.Up);

    public int RightLinkCount => Count(Direction.Right);

    public int DownLinkCount => Count(Direction.Down);

    public int NeighbourCount => (_left is null ? 0 : 1) + (_up is null ? 0 : 1) + (_right is null ? 0 : 1) + (_down is null ? 0 : 1);

    public LinkType LinkType
    {
        get
        {
            var (left, up, right, down) = (LeftLinkCount, UpLinkCount, RightLinkCount, DownLinkCount);
            var isRow = left + 1 + right >= RunLength;
            var isColumn = up + 1 + down >= RunLength;
            var arms = (isRow && left > 0 ? 1 : 0) + (isRow && right > 0 ? 1 : 0) + (isColumn && up > 0 ? 1 : 0)
                + (isColumn && down > 0 ? 1 : 0);
            return arms switch
            {
                0 => LinkType.None,
                1 => LinkType.I,
                2 => isRow && isColumn ? LinkType.L : LinkType.I,
                3 => LinkType.T,
                _ => LinkType.X,
            };
        }
    }

    private Link4<T>? Next(Direction direction) => direction switch
    {
        Direction.Left => _left,
        Direction.Up => _up,
        Direction.Right => _right,
        _ => _down,
    };

    private int Count(Direction direction)
    {
        var count = 0;
        for (var node = Next(direction); node is not null; node = node.Next(direction))
            count++;
        return count;
    }

    public void GetLeftLinkData(List<T> list) => GetLinkData(Direction.Left, list);

    public void GetUpLinkData(List<T> list) => GetLinkData(Direction.Up, list);

    public void GetRightLinkData(List<T> list) => GetLinkData(Direction.Right, list);

    public void GetDownLinkData(List<T> list) => GetLinkData(Direction.Down, list);

    /// <summary>Clears the list, then adds the data of the chain, the nearest first.</summary>
    private void GetLinkData(Direction direction, List<T> list)
    {
        list.Clear();
        for (var node = Next(direction); node is not null; node = node.Next(direction))
            list.Add(node._data!);
    }

    public bool HasLink(Link4<T> other)
        => ReferenceEquals(_left, other) || ReferenceEquals(_up, other) || ReferenceEquals(_right, other) || ReferenceEquals(_down, other);

    public bool LinkedAll() => NeighbourCount == 4;

    public void LinkLeft(Link4<T> other) => (_left, other._right) = (other, this);

    public void LinkUp(Link4<T> other) => (_up, other._down) = (other, this);

    public void LinkRight(Link4<T> other) => (_right, other._left) = (other, this);

    public void LinkDown(Link4<T> other) => (_down, other._up) = (other, this);

    public void UnlinkLeft(Link4<T> other) => _left = other._right = null;

    public void UnlinkUp(Link4<T> other) => _up = other._down = null;

    public void UnlinkRight(Link4<T> other) => _right = other._left = null;

    public void UnlinkDown(Link4<T> other) => _down = other._up = null;

    public void UnlinkLeft() => UnlinkLeft(_left!);

    public void UnlinkUp() => UnlinkUp(_up!);

    public void UnlinkRight() => UnlinkRight(_right!);

    public void UnlinkDown() => UnlinkDown(_down!);

    public void RemoveLinks()
    {
        if (_left is not null)
            UnlinkLeft();
        if (_up is not null)
            UnlinkUp();
        if (_right is not null)
            UnlinkRight();
        if (_down is not null)
            UnlinkDown();
    }

    /// <summary>This node alone; former neighbours keep their links.</summary>
    public void Clear()
    {
        _data = null;
        _left = _up = _right = _down = null;
    }
}
