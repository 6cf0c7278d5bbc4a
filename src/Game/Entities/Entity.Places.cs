using System.Numerics;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <content>Cells and places.</content>
public abstract partial class Entity
{
    protected static Board _board => Board.Instance;

    public IBoard CurrentBoard => InfoOnly ? InfoBoard.Instance : Board.Instance;

    public float UnscaledCellSize => InfoOnly ? Configs.BoardCellSize : _board.UnscaledCellSize;

    public Vector3 Position => _cell?.Position ?? transform.Position;

    public Vector3 CellPosition => InfoCell?.Position ?? Position;

    public virtual void RemoveFromCell() => _cell?.Remove(this);

    public virtual void AddToCell(Cell cell) => cell.Add(this);

    public virtual void SetCell(Cell cell)
    {
        if (ReferenceEquals(cell, _cell))
            return;
        _cell?.Remove(this);
        cell.Add(this);
    }

    public void MoveToCell(Cell cell, float duration)
    {
        SetCell(cell);
        this.MoveTo(cell.Position, duration);
    }

    /// <summary>Where its effects live.</summary>
    public Transform EffectParent => GetEffectParent(InfoOnly);

    public static Transform GetEffectParent(bool isInfo) => isInfo ? Info.Instance!.EffectParent : MainGame.Instance.EffectParent;
}
