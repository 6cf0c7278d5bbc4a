using System;
using System.Collections.Generic;

namespace Nimbril;

/// <content>
/// Which colours are in play. A level may be played in other colours than it is written in; a colour that is gone from
/// the board at the end of a turn doesn't come again.
/// </content>
public sealed partial class Board
{
    private readonly EntityColor[] _swapColors = new EntityColor[Entity.ColorCount];
    private readonly int[] _colorCounts = new int[Entity.ColorCount];
    private readonly List<EntityColor> _removedColors = [];
    private ColorDecision _colorDecision = null!;
    private bool _removeColorEnabled = true;
    private EntityColor _lastRemovedColor = EntityColor.None;

    /// <summary>The colour that was last gone from the board.</summary>
    public EntityColor LastRemovedColor => _lastRemovedColor;

    public int ColorCount
    {
        get
        {
            var colors = 0;
            foreach (var count in _colorCounts)
                colors += count > 0 ? 1 : 0;
            return colors;
        }
    }

    private void InitColors(LevelData levelData, GameController policy)
    {
        var rates = levelData.CarRates;
        _colorDecision = new FixedColorDecision(rates, policy.ColorRepeat, policy.MaxSameColor);

        var colors = new List<EntityColor>();
        for (var color = 0; color < rates.Length; color++)
        {
            if (rates[color] <= 0)
                continue;
            if (policy.SwapColorEnabled)
                colors.InsertRandom(color.ToEntityColor());
            else
                colors.Add(color.ToEntityColor());
        }
        if (policy.SwapColorEnabled)
        {
            foreach (var color in GetKeepColors(levelData))
                KeepColor(rates, colors, color);
        }
        for (int color = 0, next = 0; color < rates.Length && colors.Count > 0; color++)
            _swapColors[color] = rates[color] > 0 ? colors[next++] : color.ToEntityColor();
    }

    /// <summary>Those that the level names, and the one in which its goal is painted.</summary>
    private List<EntityColor> GetKeepColors(LevelData levelData)
    {
        var colors = LevelData.SplitColors(levelData.KeepColors);
        var color = _targetType.GetEntityColor();
        if (color != EntityColor.None && !colors.Contains(color))
            colors.Add(color);
        return colors;
    }

    /// <summary>Puts the colour at its own place among those in play.</summary>
    public static void KeepColor(int[] carRates, List<EntityColor> colors, EntityColor color)
    {
        var slot = -1;
        for (var i = 0; i < carRates.Length; i++)
        {
            if (carRates[i] > 0)
                slot++;
            if (i == (int)color && carRates[i] > 0)
                break;
        }
        var other = colors.IndexOf(color);
        if (slot >= 0 && other >= 0)
            (colors[slot], colors[other]) = (colors[other], colors[slot]);
    }

    public override bool SwapColor(ref EntityColor color)
    {
        if (color == EntityColor.None || _swapColors[(int)color] == color)
            return false;
        color = _swapColors[(int)color];
        return true;
    }

    public override void AddColor(EntityColor color)
    {
        if (color != EntityColor.None)
            _colorCounts[(int)color]++;
    }

    public void RemoveColor(EntityColor color)
    {
        if (color == EntityColor.None || --_colorCounts[(int)color] != 0)
            return;
        if (_removeColorEnabled && !_removedColors.Contains(color))
            _removedColors.Add(color);
        _lastRemovedColor = color;
    }

    /// <summary>Before the car changes.</summary>
    public void OnCarChangeColor(Car car, EntityColor newColor)
    {
        if (car.Color != EntityColor.None)
        {
            RemoveColor(car.Color);
            GetMatchingHelper(car.Color).Remove(car);
        }
        if (newColor != EntityColor.None)
        {
            AddColor(newColor);
            GetMatchingHelper(newColor).Add(car);
        }
    }

    /// <summary>After a turn: what has come back meanwhile stays.</summary>
    public void UpdateColor()
    {
        for (var i = _removedColors.Count - 1; i >= 0; i--)
        {
            if (!HasColor(_removedColors[i]))
                _colorDecision.Remove(_removedColors[i]);
        }
        _removedColors.Clear();
    }

    internal int GetColorCount(EntityColor color) => _colorCounts[(int)color];

    public bool HasColor(EntityColor color) => color != EntityColor.None && _colorCounts[(int)color] > 0;

    public bool HasColor() => ColorCount > 0;

    public bool HasColorExclude(EntityColor excludeColor) => ColorCount > (HasColor(excludeColor) ? 1 : 0);

    public bool GetUniqueColor(out EntityColor color)
    {
        var isUnique = ColorCount == 1;
        color = isUnique ? Array.FindIndex(_colorCounts, static count => count > 0).ToEntityColor() : EntityColor.None;
        return isUnique;
    }

    public EntityColor GetRandomColor() => _colorDecision.Get(secondChoice: HasColor);

    public EntityColor GetRandomColorExclude(EntityColor excludeColor) => _colorDecision.GetColorExclude(excludeColor);

    /// <summary>Whether a new car can have another colour than that one.</summary>
    public bool SuppliesColorExclude(EntityColor excludeColor) => _colorDecision.HasColorExclude(excludeColor);

    public void SetLastColor(EntityColor color) => _colorDecision.SetLastColor(color);

    /// <summary>Colours never leave the supply here, so new cars are kept to those on the board.</summary>
    private void AcceptColorsOnBoard() => _colorDecision.SetColorAccepter(color =>
    {
        if (_cars.Count > 0 && HasColor())
            return HasColor(color);
        return _lastRemovedColor == EntityColor.None || _lastRemovedColor == color;
    });

    /// <summary>Of the four neighbours, asked clockwise from the direction on, the first that shows one.</summary>
    public EntityColor GetNeighbourTargetColor(int row, int column, Direction direction)
        => GetNeighbourColor(row, column, direction, static cell => cell.TargetColor);

    public EntityColor GetNeighbourColor(int row, int column, Direction direction)
        => GetNeighbourColor(row, column, direction, static cell => cell.Color);

    private EntityColor GetNeighbourColor(int row, int column, Direction direction, Func<Cell, EntityColor> getColor)
    {
        for (var i = 0; i < 4; i++, direction = direction.GetRight())
        {
            if (GetNeighbourCell(row, column, direction) is { } cell && getColor(cell) is not EntityColor.None and var color)
                return color;
        }
        return EntityColor.None;
    }

    /// <summary>The colour of the matching car next door, and how many stand in line with it.</summary>
    public EntityColor GetNeighbourCarColor(Cell cell, Direction direction, out int count)
    {
        count = 0;
        if (GetNeighbourCell(cell, direction) is not { } neighbour || neighbour.GetCar() is not { } car || !car.CanMatch())
            return EntityColor.None;
        var color = car.Color;
        count = 1 + GetMatchingCount(neighbour.Row, neighbour.Column, direction.GetLeft(), ref color)
            + GetMatchingCount(neighbour.Row, neighbour.Column, direction, ref color)
            + GetMatchingCount(neighbour.Row, neighbour.Column, direction.GetRight(), ref color);
        return color;
    }
}
