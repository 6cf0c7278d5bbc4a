using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Engine;
using Pellwright;

namespace Nimbril;

/// <summary>Lays out every <see cref="SettingsEntry"/>, section by section.</summary>
internal sealed class SettingsList : Component, IShowPage
{
    private const float Width = 580;
    private const float Spacing = 12;

    private readonly List<(SettingsEntry Entry, GameObject Cell)> _entries = [];

    public void Build()
    {
        gameObject.Column(spacing: 20);
        var column = GetComponent<VerticalLayout>()!;
        (column.SetsWidth, column.SetsHeight) = (true, true);
        var entries = OrderedAttribute.Create<SettingsEntry, SettingsEntryAttribute>().Select(static found => found.Item).ToList();
        foreach (var section in Enum.GetValues<SettingsSection>())
        {
            var (columns, height) = GetCells(section);
            var size = new Vector2((Width - Spacing * (columns - 1)) / columns, height);
            var grid = gameObject.RectChild($"{section}").Grid(size.X, size.Y, Spacing);
            grid.GetComponent<GridLayout>()!.Columns = columns;
            foreach (var entry in entries.Where(entry => entry.Section == section))
            {
                var cell = grid.RectChild(entry.GetType().Name).Sized(size.X, size.Y).Hidden();
                entry.Build(cell);
                _entries.Add((entry, cell));
            }
        }
    }

    private static (int Columns, float Height) GetCells(SettingsSection section) => section switch
    {
        SettingsSection.Rows => (1, 106),
        SettingsSection.Buttons => (2, 90),
        SettingsSection.Links => (3, 44),
        _ => (1, 44),
    };

    public void OnShowPage()
    {
        foreach (var (entry, cell) in _entries)
            cell.SetActive(entry.IsShown);
    }
}
