using System;
using System.Numerics;
using Engine;
using Pellwright;

namespace Nimbril;

/// <summary>Short calls that make lists. The callback builds one item, and runs again for each copy.</summary>
public static class ListBuilding
{
    /// <summary>Makes the object, which must have its size, the window of a recycling list with rows as wide as itself.</summary>
    public static T RecyclingList<T>(this GameObject window, float rowHeight, Action<GameObject> buildRow)
        where T : RecyclingScroll, new()
    {
        var width = window.Rect!.Size.X;
        var list = window.With<RectMask>().With<TouchArea>().AddComponent<T>();
        list.Content = window.RectChild("Content").Stretched().Rect;
        list.PrototypeCell = window.RectChild("Row", row =>
        {
            row.Rect!.Size = new Vector2(width, rowHeight);
            buildRow(row);
        }).Hidden().Rect;
        return list;
    }

    /// <summary>Lets the object's children be items; give it a row, a column or a grid to arrange them.</summary>
    public static IItemsCreator Items(this GameObject parent, Action<GameObject> buildItem)
    {
        var creator = parent.AddComponent<ItemsCreatorSimple>();
        creator.PoolItem = parent.RectChild("Item", buildItem).Hidden();
        return creator;
    }

    /// <summary>The same in centred rows, one below the other.</summary>
    public static ItemsCreator ItemRows(this GameObject parent, int perRow, float rowHeight, float spacing, Action<GameObject> buildItem)
    {
        var width = parent.Rect!.Size.X;
        var creator = parent.Column(spacing, Anchor.Center).AddComponent<ItemsCreator>();
        creator.MaxItemInGroup = perRow;
        creator.BaseGroup = parent.RectChild("Row", row => row.Sized(width, rowHeight).Row(spacing)).Hidden();
        creator.PoolItem = parent.RectChild("Item", buildItem).Hidden();
        return creator;
    }
}
