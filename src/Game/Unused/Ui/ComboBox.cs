using System;
using System.Collections.Generic;
using System.Linq;
using Engine;
using Pellwright;

namespace Nimbril;

/// <summary>For developers' screens: a label, and a button with the chosen item that opens a grid of all. One is open at a time.</summary>
public sealed class ComboBox : Component
{
    private const float CellWidth = 170;
    private const float CellHeight = 64;
    private const float Gap = 6;

    private static readonly PerGame<ComboBox?> _open = new();

    private IReadOnlyList<string> _items = [];
    private GameObject _button = null!;
    private GameObject _list = null!;

    /// <summary>With the new index, when the developer has picked another item.</summary>
    public event Action<int>? Changed;

    public bool IsOpen => _list.ActiveSelf;

    public int SelectedIndex
    {
        get;
        set
        {
            field = value;
            _button.GetComponentInChildren<UiText>(includeInactive: true)!.Text = _items.ForceGet(value) ?? "";
        }
    }

    public static string[] ItemsOf<T>() where T : struct, Enum => Enum.GetNames<T>();

    /// <summary>The format filled with 1, 2 and so on.</summary>
    public static string[] ItemsOf(string format, int count) => ItemsOf(index => string.Format(format, index + 1), count);

    public static string[] ItemsOf(Func<int, string> item, int count) => [.. Enumerable.Range(0, count).Select(item)];

    /// <param name="isDown">The items fill one column after the other instead of row after row.</param>
    public static ComboBox Create(GameObject parent, string label, IReadOnlyList<string> items, int columns = 1, bool isDown = false)
    {
        var row = parent.RectChild(label).Sized(3 * CellWidth, CellHeight);
        var box = row.AddComponent<ComboBox>();
        box._items = items;
        row.RectChild("Label").Stretched(right: CellWidth + Gap).Text(label, 30, PopupBuilding.Ink, Anchor.Left);
        box._button = Cell(row, "Selected", "", ColorType.Green, box.Open).Anchored(Anchor.Right);
        box.BuildList(columns, isDown);
        box.SelectedIndex = 0;
        return box;
    }

    private static GameObject Cell(GameObject parent, string name, string text, ColorType color, Action onClick)
    {
        var cell = parent.Button(name, color, TextID.Blank_Text, onClick, size: 24).Sized(CellWidth, CellHeight);
        cell.GetComponent<ISetButtonIconText>()!.SetTextButton(text);
        return cell;
    }

    private void BuildList(int columns, bool isDown)
    {
        var rows = (_items.Count + columns - 1) / columns;
        var height = rows * (CellHeight + Gap) + Gap;
        _list = gameObject.RectChild("List").Sized(columns * (CellWidth + Gap) + Gap, height).Anchored(Anchor.BottomRight, Gap, -height);
        _list.RectChild("Outside").Image(Color.Clear).With<WindowCover>().Button(Close);
        _list.RectChild("Plate").Image("ui/panel-inset").Stretched();
        for (var i = 0; i < _items.Count; i++)
        {
            var (index, column, row) = isDown ? (i, i / rows, i % rows) : (i, i % columns, i / columns);
            Cell(_list, $"Item{i}", _items[i], ColorType.Blue, () => Pick(index))
                .Anchored(Anchor.TopLeft, Gap + column * (CellWidth + Gap), -Gap - row * (CellHeight + Gap));
        }
        _list.SetActive(false);
    }

    private void Open()
    {
        _open.Value.OrNull()?.Close();
        _open.Value = this;
        transform.SetAsLastSibling();
        _list.SetActive(true);
    }

    private void Close() => _list.SetActive(false);

    private void Pick(int index)
    {
        Close();
        if (index == SelectedIndex)
            return;
        SelectedIndex = index;
        Changed?.Invoke(index);
    }
}
