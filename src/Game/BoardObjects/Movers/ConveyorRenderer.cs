using System.Collections.Generic;
using System.Numerics;
using Engine;

namespace Nimbril;

/// <summary>The picture of a belt, with an arrow on each cell that runs along with every step.</summary>
public sealed class ConveyorRenderer : Component
{
    private readonly List<Transform> _arrows = [];
    private IReadOnlyList<ConveyorItem> _items = [];
    private float _cellSize;

    public void Construct(int width, int height, float cellSize, IReadOnlyList<ConveyorItem> items)
    {
        (_items, _cellSize) = (items, cellSize);
        GetComponentInChildren<SpriteRenderer>()!.Size = new Vector2(width, height) * cellSize;
        CreateArrows();
    }

    private void CreateArrows()
    {
        var parent = gameObject.Child("Arrows").transform;
        for (var i = 0; i < _items.Count; i++)
            _arrows.Add(EntityFactory.Instance!.ConveyorArrow.Copy(parent).transform);
        ShowStep(0);
    }

    /// <summary>At 1 each arrow lies where the next one lies at 0, so that steps follow each other without a seam.</summary>
    public void ShowStep(float progress)
    {
        for (var i = 0; i < _arrows.Count; i++)
        {
            if (progress < 0.5f)
                Place(_arrows[i], i, 0.5f + progress);
            else
                Place(_arrows[i], (i + 1) % _items.Count, progress - 0.5f);
        }
    }

    /// <summary>On the way through a cell, from 0 at the edge where the belt comes in to 1 where it leaves.</summary>
    private void Place(Transform arrow, int index, float part)
    {
        var (coming, going) = (_items[(index + _items.Count - 1) % _items.Count].Direction, _items[index].Direction);
        var (ahead, aside) = (coming.GetDeltaPosition(_cellSize / 2), going.GetDeltaPosition(_cellSize / 2));
        var (sin, cos) = float.SinCosPi(part / 2);
        var turn = going == coming ? 0 : going == coming.GetLeft() ? 90 : -90;
        arrow.LocalPosition = _items[index].transform.LocalPosition
            + (turn == 0 ? ahead * (2 * part - 1) : ahead * (sin - 1) + aside * (1 - cos));
        arrow.LocalAngle = coming.GetRotation() + turn * part;
    }
}
