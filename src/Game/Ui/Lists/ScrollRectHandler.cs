using System.Collections.Generic;
using Engine;

namespace Pellwright;

public interface IScrollHandler
{
    void ResetScrolls(bool atLeftOrTop);

    void SetEnable(bool enable);
}

/// <summary>Stands on a popup and keeps its lists still until it has opened.</summary>
public class ScrollRectHandler : Component, IScrollHandler, IOpenComplete, ICloseComplete
{
    private List<ScrollRect>? _scrolls;

    public GameObject[] ScrollRects { get; set; } = [];

    private List<ScrollRect> Scrolls => _scrolls ?? Helper.AddComponents(ref _scrolls, ScrollRects);

    protected override void OnCreated() => SetEnable(false);

    public virtual void ResetScrolls(bool atLeftOrTop)
    {
        foreach (var scroll in Scrolls)
        {
            if (scroll.Vertical)
                scroll.VerticalPosition = atLeftOrTop ? 1 : 0;
            else if (scroll.Horizontal)
                scroll.HorizontalPosition = atLeftOrTop ? 0 : 1;
        }
    }

    public virtual void SetEnable(bool enable)
    {
        foreach (var scroll in Scrolls)
            scroll.enabled = enable;
    }

    public virtual void OnOpenComplete() => SetEnable(true);

    public virtual void OnCloseComplete() => SetEnable(false);

    /// <summary>For finding out why a list doesn't scroll: the heights of its content and of its window.</summary>
    public void Log()
    {
        foreach (var scroll in Scrolls)
            Engine.Log.Error($"{scroll.Content?.Size.Y} {scroll.gameObject.Rect?.Size.Y}");
    }
}
