using System;
using System.Collections.Generic;
using System.Linq;
using Engine;
using Pellwright;

namespace Nimbril;

/// <summary>Lays out every <see cref="SettingsEntry"/>, section by section. An entry is built when it is first shown.</summary>
internal sealed class SettingsList : Component, IShowPage, IScrollRect
{
    private const float Width = 580;
    private const float Spacing = 12;

    private readonly List<(SettingsEntry Entry, GameObject Cell)> _entries = [];
    private readonly HashSet<SettingsEntry> _built = [];
    private RectTransform _sheet = null!;
    private float _lowestEdge;

    /// <param name="sheet">Gets shorter when the entries don't fill it.</param>
    public void Build(RectTransform sheet)
    {
        (_sheet, _lowestEdge) = (sheet, sheet.OffsetMin.Y);
        gameObject.Column(spacing: 22).GetComponent<VerticalLayout>()!.SetsHeight = true;
        var entries = OrderedAttribute.Create<SettingsEntry, SettingsEntryAttribute>().Select(static found => found.Item)
            .ToLookup(static entry => entry.Section);
        Add(SettingsSection.Rows, Width, 106).Column(Spacing);
        Add(SettingsSection.Buttons, (Width - Spacing) / 2, 92).Grid((Width - Spacing) / 2, 92, Spacing)
            .GetComponent<GridLayout>()!.Columns = 2;
        Add(SettingsSection.Foot, Width, 40).Column();

        GameObject Add(SettingsSection section, float width, float height)
        {
            var group = gameObject.RectChild($"{section}").Sized(Width, height);
            foreach (var entry in entries[section])
                _entries.Add((entry, group.RectChild(entry.GetType().Name).Sized(width, height).Hidden()));
            return group;
        }
    }

    public void SetScrollConflic(IPointerDrag parentScroll)
        => _sheet.Parent!.gameObject.AddComponent<ScrollConflictManager>().ParentScroll = parentScroll;

    public void OnShowPage()
    {
        foreach (var (entry, cell) in _entries)
        {
            var isShown = entry.IsShown;
            if (isShown && _built.Add(entry))
                entry.Build(cell);
            cell.SetActive(isShown);
        }
    }

    protected override void OnLateFrame()
    {
        var spare = transform.Parent!.gameObject.Rect!.Size.Y - gameObject.Rect!.Size.Y;
        var edge = Math.Max(_lowestEdge, MathF.Floor(_sheet.OffsetMin.Y + spare));
        if (edge != _sheet.OffsetMin.Y)
            _sheet.OffsetMin = _sheet.OffsetMin with { Y = edge };
    }
}
