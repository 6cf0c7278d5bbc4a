using Engine;

namespace Nimbril;

/// <summary>One of the things that an <see cref="EntityTray"/> carries.</summary>
public sealed class TrayItem(GameObject item, int layer)
{
    public GameObject Item { get; } = item;

    /// <summary>Counts from 1 at the bottom of the pile.</summary>
    public int Layer { get; } = layer;

    /// <summary>Any match takes one without a colour.</summary>
    public EntityColor Color { get; set; } = EntityColor.None;

    /// <summary>The cell under it.</summary>
    public int CellId { get; set; }

    public Callback? OnCollectCallback { get; set; }
}
