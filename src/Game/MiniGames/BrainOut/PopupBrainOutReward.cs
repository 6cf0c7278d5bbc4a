using System;
using System.Collections.Generic;
using Engine;
using Nimbril;
using Pellwright;
using ICell = Pellwright.ICell;

/// <summary>All puzzles with their rewards, opened at the player's next one.</summary>
[Popup(typeof(IPopupBrainOutReward))]
public sealed class PopupBrainOutReward : BasePopupHasButton, IPopupBrainOutReward, IDataSource
{
    private const float RowHeight = 124;
    private const float VisibleRows = 5;
    private const float GlideTime = 0.25f;

    private readonly List<BrainOutItemData> _itemDatas = [];
    private readonly List<ItemBrainOutReward> _rows = [];
    private RecyclableScrollRect _list = null!;

    public int ItemCount => _itemDatas.Count;

    public RectTransform? PoolItem => null;

    protected override void Build(GameObject popup)
    {
        var panel = popup.Panel(610, 890);
        panel.Ribbon(TextID.BrainOut_Name);
        panel.CloseButton();
        _list = panel.RectChild("List").Sized(526, RowHeight * VisibleRows).Anchored(Anchor.Top, 0, -92)
            .RecyclingList<RecyclableScrollRect>(RowHeight,
                row => row.AddComponent<ItemBrainOutReward>().Build(level => SelectCell(level - 1)));
        _list.SelfInitialize = false;
        _list.Changed += _ => _rows.ForEach(UpdatePosition);
        panel.Button("OkButton", ColorType.Green, TextID.Text_Button_Ok, OnClickButton).Sized(300, 104).Anchored(Anchor.Bottom, 0, 44)
            .OnEnter();
    }

    public void OnShow(Callback? onClose)
    {
        var (current, last) = (GamePrefs.BrainOutCurrentLevel, BrainOutConfig.MaxLevel);
        _itemDatas.Clear();
        for (var level = 1; level <= last; level++)
        {
            var status = level < current ? BrainOutStatus.Done : level == current ? BrainOutStatus.Current : BrainOutStatus.Ahead;
            _itemDatas.Add(new BrainOutItemData(level, LevelMax: false, status, Configs.GetBrainOutReward(level) ?? []));
        }
        _itemDatas.Add(new BrainOutItemData(last + 1, LevelMax: true, BrainOutStatus.Ahead, []));
        _rows.Clear();
        _list.Initialize(this);
        _list.SetPosition(GetScrollPosition(current - 1));
        OpenPopup(onClose);
    }

    /// <summary>Where the row stands in the middle, as far as the ends of the list allow.</summary>
    private float GetScrollPosition(int index)
        => 1 - Math.Clamp((index - (VisibleRows - 1) / 2) / Math.Max(ItemCount - VisibleRows, 1), 0, 1);

    private void SelectCell(int index) => _list.OnScrollTo(GetScrollPosition(index), GlideTime, null);

    public void InitCell(ICell cell, int index)
    {
        _rows.Add(cell.GetComponent<ItemBrainOutReward>()!);
        SetCell(cell, index);
    }

    public void SetCell(ICell cell, int index)
    {
        var row = cell.GetComponent<ItemBrainOutReward>()!;
        row.UpdateContent(_itemDatas[index]);
        UpdatePosition(row);
    }

    private void UpdatePosition(ItemBrainOutReward row)
        => row.UpdatePosition((row.Level - 0.5f - (1 - _list.VerticalPosition) * Math.Max(ItemCount - VisibleRows, 0)) / VisibleRows);

    public override void OnClickButton() => ClosePopup();

    public override void Exhibit() => OnShow(null);
}
