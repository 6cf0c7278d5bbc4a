using System.Collections.Generic;
using System.Linq;
using Engine;

namespace Nimbril;

/// <content>What only pleases the eye: the beds that blocks are drawn as, and the ornaments of an event.</content>
public sealed partial class Board
{
    private const int MinDecorCount = 3;
    private const int MaxDecorCount = 4;

    public FlowerBed? FlowerBed { get; private set; }

    /// <param name="flowerTop">An event's picture for the blocks along the upper edge of a bed.</param>
    public void AddFlowerBed(Sprite? flowerTop = null)
    {
        var groups = GetAllLinkedEntityLists(cell =>
        {
            if (cell.Object is not Block block)
                return null;
            block.gameObject.SetSprite(IsAddFlowerTop(cell) ? flowerTop : null);
            return block;
        });
        FlowerBed = EntityFactory.Instance!.FlowerBed.Copy(transform).GetComponent<FlowerBed>()!;
        FlowerBed.Construct(groups, _rows, _columns, _unscaledCellSize);
        LinkedEntityList.ReturnToPool(groups);
    }

    public bool IsAddFlowerTop(Cell cell) => GetNeighbourCell(cell, Direction.Up) is { HasBlock: false };

    /// <summary>Scatters a few ornaments, each in the middle of four plain cells and at least a cell from the next.</summary>
    public void AddBackgroundDecors(GameObject? template, IReadOnlyList<Sprite> sprites)
    {
        if (template is null || sprites.Count == 0)
            return;
        var (isValid, dice) = (FindPlainCells(), Chance.Effects);
        var allowance = dice.Range(MinDecorCount, MaxDecorCount + 1);
        foreach (var index in Enumerable.Range(0, (_rows - 1) * (_columns - 1)).OrderBy(_ => dice.Value))
        {
            var (row, column) = int.DivRem(index, _columns - 1);
            if (!(isValid[row, column] && isValid[row, column + 1] && isValid[row + 1, column] && isValid[row + 1, column + 1]))
                continue;
            var decor = template.Create(transform, GetCenterPosition(row, column, row + 1, column + 1))!;
            var renderer = decor.GetComponentInChildren<SpriteRenderer>()!;
            (renderer.Sprite, renderer.FlipX) = (sprites[dice.Range(0, sprites.Count)], dice.Value > 0.5f);
            if (--allowance == 0)
                return;
            SetInvalid(isValid, row - 1, column - 1, 4, 4);
        }
    }

    private bool[,] FindPlainCells()
    {
        var (isValid, isPad) = (new bool[_rows, _columns], new bool[_rows, _columns]);
        BrowseCells(cell =>
        {
            if (cell.Ground is Pad { Controller: not RunwayController } pad)
            {
                pad.Controller.GetSize(out var rows, out var columns);
                SetVisited(isPad, cell.Row, cell.Column, rows, columns);
            }
            isValid[cell.Row, cell.Column] = !isPad[cell.Row, cell.Column] && !cell.HasDeployer && cell.Object is not (Block or PumpkinTree)
                && cell.GetEntity(static entity => entity is BaseBarrier { IsHead: true } and not ToggleBarrier) is null;
            return true;
        });
        return isValid;
    }
}
