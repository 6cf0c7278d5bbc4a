using System;
using System.Collections.Generic;
using Engine;
using Nimbril;

public enum BrainOutStatus
{
    Done = -1,
    Ahead,
    Current,
}

/// <param name="LevelMax">The row after the last puzzle.</param>
public readonly record struct BrainOutItemData(int Level, bool LevelMax, BrainOutStatus Status, List<ItemData> ItemDatas);

/// <summary>A puzzle in the list of rewards.</summary>
public sealed class ItemBrainOutReward : Component
{
    private GameObject _plate = null!;
    private GameObject _textLevel = null!;
    private RewardList _rewards = null!;
    private GameObject _textComingSoon = null!;
    private GameObject _completed = null!;
    private GameObject _iconStatus = null!;
    private GameObject _current = null!;

    public int Level { get; private set; }

    /// <param name="onClick">Called with the level when its number is tapped.</param>
    public void Build(Callback<int> onClick)
    {
        _plate = gameObject.RectChild("Plate").Image("ui/panel-inset").Stretched(6, 5, 6, 5);
        _current = _plate.RectChild("Current").Image("ui/frame-selected").Stretched(-4, -4, -4, -4);
        _current.RectChild("Owl").Image("people/owl").Sized(104, 104).Anchored(Anchor.BottomRight, -16, 8);
        _textLevel = _plate.RectChild("LevelButton").Image("icons/icon-puzzle").Sized(100, 100).Anchored(Anchor.Left, 20, 2)
            .Pressable(() => onClick(Level))
            .RectChild("Number").Stretched(0, 22, 0, 0).Text("", 36, UIFactory.GetTextMeshMaterial(ColorType.Red));
        _rewards = _plate.RectChild("Rewards").Sized(260, 100).RewardRow(92);
        _textComingSoon = _plate.RectChild("ComingSoon").Sized(270, 90).Text(TextID.Text_Coming_Soon, 34, PopupBuilding.Ink);
        _completed = _plate.RectChild("Completed").Image("ui/badge-tick").Sized(68, 68).Anchored(Anchor.Right, -30);
        _iconStatus = _plate.RectChild("Locked").Image("icons/icon-lock").Sized(60, 60).Anchored(Anchor.Right, -34);
    }

    public void UpdateContent(BrainOutItemData data)
    {
        Level = data.Level;
        PanelHelper.SetText(_textLevel, data.Level);
        _completed.SetActive(data.Status == BrainOutStatus.Done);
        _current.SetActive(data.Status == BrainOutStatus.Current);
        _iconStatus.SetActive(data.Status == BrainOutStatus.Ahead);
        _textComingSoon.SetActive(data.LevelMax);
        _rewards.gameObject.SetActive(!data.LevelMax);
        _rewards.SetDatas(data.ItemDatas);
    }

    /// <summary>Rows grow smaller towards the edges of the window.</summary>
    /// <param name="position">0 at the upper edge, 1 at the lower.</param>
    public void UpdatePosition(float position) => _plate.Scaled(1 - 0.12f * MathF.Pow(Math.Min(Math.Abs(2 * position - 1), 1), 4));
}
