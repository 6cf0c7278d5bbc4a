using System;
using System.Numerics;
using Engine;
using Pellwright;

namespace Nimbril;

/// <summary>
/// The player's own row, which lies over a list. It covers the cell that stands for it, and waits at the upper or lower edge of
/// the window while that is out of view; there it is a button.
/// </summary>
public abstract class PinnedRow : Component
{
    private Transform? _target;

    public bool HasTarget
    {
        get => _target is not null;
        set => _target = value ? _target : null;
    }

    protected Callback? OnGoToMyRanking { get; set; }

    /// <summary>How far it may reach beyond the window.</summary>
    protected abstract float Margin { get; }

    private float Height => gameObject.Rect!.Size.Y;

    private float MaxY => Math.Max(0, (transform.Parent!.gameObject.Rect!.Size.Y - Height) / 2 + Margin);

    /// <summary>Call it on a row that has its size and is the last child of the list's window.</summary>
    public void Build() => gameObject.With<TouchArea>().Pressable(() => OnGoToMyRanking?.Invoke());

    public void SetTarget(Transform cell)
    {
        _target = cell;
        UpdatePosition(force: true);
    }

    /// <summary>
    /// Tell it of every cell that is filled with another player. After a fast scroll the cell that it follows can come back
    /// anywhere in the window.
    /// </summary>
    /// <param name="isBelow">The cell now stands further down in the list than the player.</param>
    public void OnCellReused(Transform cell, bool isBelow)
    {
        if (cell != _target)
            return;
        _target = null;
        MoveTo(isBelow ? MaxY : -MaxY);
    }

    /// <param name="force">Else it lets go of a cell that has jumped from one end of the list to the other.</param>
    public void UpdatePosition(bool force)
    {
        if (_target is null)
        {
            // The edge moves when the game's window changes.
            MoveTo(transform.LocalPosition.Y < 0 ? -MaxY : MaxY);
            return;
        }
        var (y, top) = (transform.LocalPosition.Y, transform.Parent!.ToLocal(_target.Position).Y);
        if (!force && ((y >= MaxY && top <= -MaxY) || (y <= -MaxY && top >= MaxY + Height)))
            _target = null;
        else
            MoveTo(top - Height / 2);
    }

    public void SetStartPosition()
    {
        if (!HasTarget)
            MoveTo(-MaxY);
    }

    public void SetActive(bool isActive)
    {
        HasTarget &= isActive;
        gameObject.SetActive(isActive);
    }

    private void MoveTo(float y)
    {
        transform.LocalPosition = new Vector3(0, Math.Clamp(y, -MaxY, MaxY), 0);
        Pellwright.Helper.SetButtonInteract(gameObject, Math.Abs(y) >= MaxY);
    }
}

/// <summary>The pinned row of the ranking by levels. Its list moves it.</summary>
public sealed class ItemMyRanking : PinnedRow
{
    public ItemRanking MyRanking => GetComponent<ItemRanking>()!;

    protected override float Margin => 5;

    public void Build(Callback onGoToMyRanking)
    {
        OnGoToMyRanking = onGoToMyRanking;
        gameObject.AddComponent<ItemRanking>().Build(isMyRanking: true);
        Build();
    }
}

public interface IItemMyRanking : IGameObject
{
    bool HasTarget { get; set; }

    /// <param name="onGoToMyRanking">What its button does.</param>
    void SetStartPosition(Callback? onGoToMyRanking);

    void SetTarget(Transform cell);

    /// <inheritdoc cref="PinnedRow.OnCellReused"/>
    void OnCellReused(Transform cell, bool isBelow);

    void UpdatePosition(bool force);

    void SetActive(bool isActive);
}

/// <summary>The pinned row of a tournament. It follows its cell by itself, also while its popup moves.</summary>
public sealed class ItemNewMyRanking : PinnedRow, IItemMyRanking
{
    protected override float Margin => 12;

    public void SetStartPosition(Callback? onGoToMyRanking)
    {
        OnGoToMyRanking = onGoToMyRanking;
        SetStartPosition();
    }

    protected override void OnLateFrame()
    {
        if (transform.Scale.Y > 0)
            UpdatePosition(force: false);
    }
}
