/*
 * Lays a slab for each accepted cell, with the grid centred on this object and row 0 at the top.
 * SetSprites has to come before Construct, which reads the sprites only while it makes the slabs.
 */
using System;
using Engine;

namespace Nimbril;

/// <summary>The slabs under the cells, light and dark in turn.</summary>
public sealed class BoardBackground : Component
{
    private DoubleSprite? _sprites;

    public void SetSprites(DoubleSprite sprites) => _sprites = sprites;

    public void Construct(int rowCount, int columnCount, float cellSize, Func<int, int, bool> acceptor)
    {
        for (var row = 0; row < rowCount; row++)
        {
            for (var column = 0; column < columnCount; column++)
            {
                if (!acceptor(row, column))
                    continue;
                // Of three columns with cells of 1, the first lies at 0 + 0.5 - 1.5 = -1.
                var slab = gameObject.Child("Slab").At(
                    (column + 0.5f - columnCount / 2f) * cellSize, (rowCount / 2f - row - 0.5f) * cellSize).AddComponent<SpriteRenderer>();
                slab.Sprite = _sprites?.Get(BorderHelper.IsDark(row, column));
                slab.SortingOrder = SortingOrders.Ground - 1;
            }
        }
    }
}
