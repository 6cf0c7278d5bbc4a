using System;
using System.Collections.Generic;
using System.Numerics;
using Engine;
using Nimbril;
using Pellwright;

/// <summary>The speech bubble of a preview: a row of items that stands above its object's place and points at it.</summary>
public abstract class RewardBubble : GetComponentHelper, IBuildsItself, IExhibit
{
    internal const float ItemSize = 104;

    private const float Spacing = 6;
    private const float Padding = 18;
    private const float TailHeight = 22;
    private const float MessageHeight = 40;

    /// <summary>Left between it and the edge of the window.</summary>
    private const float Margin = 8;

    private RewardList _list = null!;
    private UiText _message = null!;
    private FlipHorizontalUI _flip = null!;

    protected GameObject Bubble { get; private set; } = null!;

    /// <summary>A line above the items; null for no line.</summary>
    public void SetMessage(string? message)
    {
        var height = message is null ? 0 : MessageHeight;
        _message.Text = message ?? "";
        Bubble.Rect!.SizeDelta = Bubble.Rect.SizeDelta with { Y = ItemSize + 2 * Padding + TailHeight + height };
        _list.gameObject.Stretched(Padding, height + Padding, Padding, TailHeight + Padding);
    }

    public virtual void Build()
    {
        Bubble = gameObject.Sized(0, 0).RectChild("Bubble").Pivoted(Anchor.Bottom).Anchored(Anchor.Bottom).Hidden();
        var board = Bubble.RectChild("Board").Image("ui/bubble-box").Stretched(bottom: TailHeight - 4);
        var tail = board.RectChild("Tail").Image("ui/bubble-tail").Sized(44, 30).Anchored(Anchor.BottomLeft, 28, -20);
        _list = Bubble.RectChild("Items").FittingGrid(ItemSize, ItemSize, Spacing).AddComponent<RewardList>();
        _list.PoolItem = UIFactory.ItemViewReward;
        _message = Bubble.RectChild("Message").Stretched(Padding, Padding / 2, Padding, ItemSize + Padding + TailHeight)
            .Text("", 24, PopupBuilding.Ink).GetComponent<UiText>()!;
        _flip = gameObject.AddComponent<FlipHorizontalUI>();
        (_flip.AnchorFlip, _flip.ScaleFlip, _flip.AnchorArrow, _flip.DeltaPosPivot) = (Bubble.Rect!, board.transform, tail.Rect, 50);
        SetMessage(null);
    }

    public abstract void Exhibit();

    /// <param name="position">In the world.</param>
    /// <param name="location">Where on the bubble its tail is.</param>
    protected void Place(Vector3 position, List<ItemData> items, ViewRewardLocation location)
    {
        _list.SetDatas(items);
        TurnDown(false);
        transform.Position = position with { Z = transform.Position.Z };
        var camera = Camera.Main!;
        var (left, right) = (ToLocal(camera.GetLeft()) + Margin, ToLocal(camera.GetRight()) - Margin);
        var width = Math.Min(right - left, 2 * Padding + (ItemSize + Spacing) * Math.Max(1, items.Count) - Spacing);
        Bubble.Rect!.SizeDelta = Bubble.Rect.SizeDelta with { X = width };
        _flip.OnFLip(width, location);
        var start = -Bubble.Rect.Pivot.X * width;
        _flip.Shift(Math.Max(left, Math.Min(start, right - width)) - start);
        if (transform.ToWorld(new Vector3(0, Bubble.Rect.Size.Y, 0)).Y > camera.GetTop())
        {
            TurnDown(true);
            transform.Position = transform.ToWorld(new Vector3(0, ItemSize, 0));
        }

        float ToLocal(float x) => transform.ToLocal(new Vector3(x, 0, 0)).X;
    }

    /// <summary>Below what it belongs to, for want of room above. Only the board is upside down.</summary>
    private void TurnDown(bool isDown)
        => transform.LocalScale = _list.transform.LocalScale = _message.transform.LocalScale = new Vector3(1, isDown ? -1 : 1, 1);
}
