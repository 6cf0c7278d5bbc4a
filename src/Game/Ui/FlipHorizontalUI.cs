using System;
using System.Numerics;
using Engine;

namespace Pellwright;

/// <summary>
/// Places a bubble of rewards beside what it belongs to, mirrored for the other side. In the middle its arrow leaves its
/// own place and stands in the middle too.
/// </summary>
public sealed class FlipHorizontalUI : Component, IFlip
{
    private (Vector2 AnchorMin, Vector2 AnchorMax, Vector2 Pivot, Vector2 Position)? _arrowPlace;

    /// <summary>The bubble.</summary>
    public RectTransform AnchorFlip { get; set; } = null!;

    public RectTransform? AnchorArrow { get; set; }

    /// <summary>What is mirrored.</summary>
    public Transform ScaleFlip { get; set; } = null!;

    /// <summary>From the near edge of the bubble to its pivot.</summary>
    public float DeltaPosPivot { get; set; }

    /// <summary>A narrower bubble is placed as if it were as wide as this.</summary>
    public float MinWidth { get; set; }

    public void OnFLip(bool isLeft) => Flip(AnchorFlip.SizeDelta.X, isLeft);

    public void OnFLip(ViewRewardLocation location = ViewRewardLocation.Left) => OnFLip(AnchorFlip.SizeDelta.X, location);

    public void OnFLip(float width, bool isLeft) => Flip(width, isLeft);

    public void OnFLip(float width, ViewRewardLocation location = ViewRewardLocation.Left)
    {
        if (location is ViewRewardLocation.Left or ViewRewardLocation.Right)
            Flip(width, location == ViewRewardLocation.Left);
        else if (location == ViewRewardLocation.Center)
            OnCenter();
    }

    private void Flip(float width, bool isLeft)
    {
        var pivot = DeltaPosPivot / Math.Max(width, MinWidth);
        Mirror(!isLeft);
        PlaceAcross(AnchorFlip, isLeft ? 0 : 1, isLeft ? pivot : 1 - pivot);
        if (_arrowPlace is { } place && AnchorArrow.Exists())
        {
            (AnchorArrow.AnchorMin, AnchorArrow.AnchorMax) = (place.AnchorMin, place.AnchorMax);
            (AnchorArrow.Pivot, AnchorArrow.AnchoredPosition) = (place.Pivot, place.Position);
        }
    }

    public void OnCenter()
    {
        Mirror(false);
        PlaceAcross(AnchorFlip, 0.5f, 0.5f);
        if (!AnchorArrow.Exists())
            return;
        KeepArrowPlace(AnchorArrow);
        PlaceAcross(AnchorArrow, 0.5f, 0.5f);
    }

    /// <summary>Moves the bubble along its arrow, which stays, until the next flip.</summary>
    public void Shift(float x)
    {
        AnchorFlip.Pivot -= new Vector2(x / AnchorFlip.SizeDelta.X, 0);
        if (!AnchorArrow.Exists())
            return;
        KeepArrowPlace(AnchorArrow);
        AnchorArrow.AnchoredPosition -= new Vector2(x * Math.Sign(ScaleFlip.LocalScale.X), 0);
    }

    private void KeepArrowPlace(RectTransform arrow)
        => _arrowPlace ??= (arrow.AnchorMin, arrow.AnchorMax, arrow.Pivot, arrow.AnchoredPosition);

    private void Mirror(bool isMirrored)
    {
        var scale = ScaleFlip.LocalScale;
        ScaleFlip.LocalScale = scale with { X = isMirrored ? -Math.Abs(scale.X) : Math.Abs(scale.X) };
    }

    private static void PlaceAcross(RectTransform rect, float anchor, float pivot)
    {
        rect.AnchorMin = rect.AnchorMin with { X = anchor };
        rect.AnchorMax = rect.AnchorMax with { X = anchor };
        rect.Pivot = rect.Pivot with { X = pivot };
        rect.AnchoredPosition = rect.AnchoredPosition with { X = 0 };
    }
}
