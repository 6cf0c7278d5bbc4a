using System;
using System.Collections.Generic;
using System.Numerics;
using Engine;
using Nimbril;

public interface ISetGiftBoxPositions
{
    List<GameObject> GitfBoxes { get; }

    /// <summary>Where the fill ends, in the world.</summary>
    Vector3 FrontBarPosition { get; }

    /// <summary>Places the boxes that it has. The last value is the end of the bar.</summary>
    void SetPositions(int[] values);

    /// <summary>Adds a box for each value; the last template serves for the rest.</summary>
    void SetPositions(int[] values, GameObject[] gifts);

    void SetProgress(int value, int maxValue);

    void UpdateProgress(int value, int maxValue, Callback? onCompleted);
}

/// <summary>The bar of an event's points, with a gift box at each stage.</summary>
public sealed class SetGiftBoxPositions : Component, ISetGiftBoxPositions
{
    private const float Duration = 0.5f;

    private RectTransform _parent = null!;
    private FillBar _sliderBar = null!;
    private Callback? _onCompleted;

    public List<GameObject> GitfBoxes { get; } = [];

    public Vector3 FrontBarPosition
        => _parent.ToWorld(new Vector3(_parent.Rect.XMin + _parent.Rect.Width * _sliderBar.Amount, _parent.Rect.Center.Y, 0));

    /// <summary>Makes the bar of a part that has its size. The component itself stands on the popup.</summary>
    public void Build(GameObject bar)
    {
        _parent = bar.Image("ui/bar-track").Rect!;
        _sliderBar = bar.RectChild("Fill").Image("ui/bar-fill").AddComponent<FillBar>();
        _sliderBar.Amount = 0;
    }

    public void SetPositions(int[] values)
    {
        for (var i = 0; i < GitfBoxes.Count; i++)
            Place(GitfBoxes[i], values, i);
    }

    public void SetPositions(int[] values, GameObject[] gifts)
    {
        for (var i = 0; i < values.Length; i++)
        {
            GitfBoxes.Add(gifts.ForceGet(i)!.Copy(_parent));
            Place(GitfBoxes[^1], values, i);
        }
    }

    public void SetProgress(int value, int maxValue) => _sliderBar.Amount = GetShare(value, maxValue);

    /// <summary>A slide that the next one cuts short calls back when that ends.</summary>
    public void UpdateProgress(int value, int maxValue, Callback? onCompleted)
    {
        _onCompleted += onCompleted;
        if (_parent.gameObject.ActiveInHierarchy)
        {
            _sliderBar.SlideTo(GetShare(value, maxValue), Duration, Complete);
            return;
        }
        SetProgress(value, maxValue);
        Complete();
    }

    private void Complete()
    {
        var onCompleted = _onCompleted;
        _onCompleted = null;
        onCompleted?.Invoke();
    }

    private void Place(GameObject box, int[] values, int index)
    {
        var x = _parent.Rect.Width * GetShare(values.ForceGet(index), values.ForceGet(values.Length - 1));
        box.Rect!.AnchoredPosition = box.Rect.AnchoredPosition with { X = x };
    }

    private static float GetShare(int value, int maxValue) => maxValue < 1 ? 0 : (float)Math.Min(value, maxValue) / maxValue;
}
