using System;
using System.Collections.Generic;

namespace Nimbril;

/// <summary>
/// A barrier that loses a segment from its tip with each hit. Its length counts the segments left; it scores with the last.
/// </summary>
public abstract class SegmentedBarrierController : BaseBarrierController
{
    /// <summary>The nearest to the head first.</summary>
    private readonly List<BaseBarrier> _bodies = [];

    protected Stalk Stalk => GetComponent<Stalk>()!;

    protected void Construct<T>(int row, int column, Direction direction, int length) where T : BaseBarrier, new()
    {
        Construct<T>(Board.Instance.Cells, row, column, direction, length);
        _bodies.AddRange(Array.ConvertAll(GetBodyCells(length), AddBody<T>));
        Stalk.Construct(length);
    }

    /// <summary>Cuts it back to just before that segment.</summary>
    public float CutAt(BaseBarrier body) => OnDamaged(Length - _bodies.IndexOf(body));

    public override float OnDamaged(int damage)
    {
        if (Length < 1)
            return -1;
        var count = damage < 0 ? Length : Math.Min(damage, Length);
        Length -= count;
        while (_bodies.Count > Length)
        {
            _bodies[^1].RemoveFromCell();
            _bodies[^1].gameObject.Destroy();
            _bodies.RemoveAt(_bodies.Count - 1);
        }
        return Stalk.Shorten(Length, count, () =>
        {
            if (Length == 0)
            {
                Head.SpawnScore(0, isSmall: true);
                Stalk.Renderer.enabled = false;
            }
            OnShortened();
        });
    }

    /// <summary>The picture has caught up with the length.</summary>
    protected abstract void OnShortened();
}
