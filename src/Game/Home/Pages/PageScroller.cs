using System;
using Engine;

namespace Nimbril;

/// <summary>A page with a list in it. The list takes drags up and down only.</summary>
public interface IScrollRect
{
    /// <param name="parentScroll">Gets the drags that the list leaves.</param>
    void SetScrollConflic(IPointerDrag parentScroll);
}

/// <summary>Stands around a list, and hands on the drags that the list has no use for.</summary>
public sealed class ScrollConflictManager : Component, IPointerDrag
{
    public IPointerDrag ParentScroll { get; set; } = null!;

    public bool AcceptsDrag(PointerEvent pointer) => ParentScroll.AcceptsDrag(pointer);

    public void OnDragBegin(PointerEvent pointer) => ParentScroll.OnDragBegin(pointer);

    public void OnDrag(PointerEvent pointer) => ParentScroll.OnDrag(pointer);

    public void OnDragEnd(PointerEvent pointer) => ParentScroll.OnDragEnd(pointer);
}

/// <summary>Lets the page in front follow a drag to the side, and turns to the next one when it was pulled far enough.</summary>
internal sealed class PageScroller(PanelHome home) : IPointerDrag
{
    /// <summary>In pixels of the design. A shorter pull, or a shaky click, lets the page slide back.</summary>
    private const float TurnDistance = 140;

    /// <summary>How much of a pull the outermost pages follow.</summary>
    private const float Resistance = 0.2f;

    private PageBehaviour? _page;

    public bool AcceptsDrag(PointerEvent pointer) => Math.Abs(pointer.Way.X) > 2 * Math.Abs(pointer.Way.Y);

    public void OnDragBegin(PointerEvent pointer) => _page = home.Current;

    public void OnDrag(PointerEvent pointer)
    {
        var way = GetWay(pointer);
        if (_page == home.Current)
            _page.Pull(GetNext(way) is null ? way * Resistance : way);
    }

    public void OnDragEnd(PointerEvent pointer)
    {
        // Escape may have turned the page under the finger.
        if (_page != home.Current)
            return;
        _page.Release();
        var way = GetWay(pointer);
        if (Math.Abs(way) >= TurnDistance && GetNext(way) is { } next)
            home.TurnTo(next.ID);
    }

    private float GetWay(PointerEvent pointer) => pointer.In(home.transform).X - pointer.PressIn(home.transform).X;

    private PageBehaviour? GetNext(float way) => home.GetNeighbour(side: way < 0 ? 1 : -1);
}
