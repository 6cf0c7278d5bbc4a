using System;
using System.Collections.Generic;
using System.Globalization;
using System.Linq;
using System.Numerics;

namespace Engine;

/// <summary>A text that the player writes. A tap gives it the keyboard, a tap elsewhere takes it away.</summary>
public class InputField : Selectable, IPointerClick
{
    private static readonly PerGame<InputField?> _focused = new();

    private string _text = "";
    private int _caret;
    private bool _isAllSelected;
    private Image? _caretImage;
    private Image? _selectionImage;
    private double _caretTime;
    private UiText? _view;
    private GameObject? _placeholder;

    /// <summary>With the new text, whether the player or code has changed it.</summary>
    public event Action<string>? Changed;

    /// <summary>The player pressed Enter or went elsewhere.</summary>
    public event Action<string>? Edited;

    public string Text
    {
        get => _text;
        set => Set(value ?? "", caret: int.MaxValue);
    }

    /// <summary>The player typed more than has room.</summary>
    public event Action? Overflowed;

    /// <summary>The most characters; 0 for no end.</summary>
    public int CharacterLimit { get; set; }

    /// <summary>The most lines that the player begins himself. With only one, Enter ends the typing.</summary>
    public int LineLimit { get; set; } = 1;

    /// <summary>Of the field that has the keyboard, in pixels from the lower left corner of the window; null when none has it.</summary>
    public static Rect? FocusedArea
    {
        get
        {
            if (_focused.Value?.gameObject.Rect is not { } box || Camera.Main is not { } camera)
                return null;
            var (low, size) = box.Rect;
            var corner = camera.WorldToScreen(box.ToWorld(new Vector3(low, 0)));
            return new Rect(corner, camera.WorldToScreen(box.ToWorld(new Vector3(low + size, 0))) - corner);
        }
    }

    public bool IsFocused => ReferenceEquals(_focused.Value, this);

    /// <summary>Shows the text. Marks in it are shown as they were typed.</summary>
    public UiText? View
    {
        get => _view;
        set
        {
            _view = value;
            _view?.HasMarks = false;
            Show();
        }
    }

    /// <summary>Seen while the field is empty.</summary>
    public GameObject? Placeholder
    {
        get => _placeholder;
        set
        {
            _placeholder = value;
            Show();
        }
    }

    public void Focus()
    {
        if (IsFocused || !IsInteractable)
            return;
        _focused.Value?.Leave();
        _focused.Value = this;
        _caret = _text.Length;
        _caretTime = Clock.RealTime;
    }

    /// <summary>What is typed next replaces the text.</summary>
    public void SelectAll() => _isAllSelected = _text.Length > 0;

    /// <summary>Gives the keyboard back.</summary>
    public void Leave()
    {
        if (!IsFocused)
            return;
        // Not every system tells when it forgets what it composes.
        Game.Current.Host.Input.Compose("");
        _focused.Value = null;
        _isAllSelected = false;
        if (_caretImage.Exists())
            _caretImage.enabled = false;
        if (_selectionImage.Exists())
            _selectionImage.enabled = false;
        Show();
        Edited?.Invoke(_text);
    }

    internal static void TouchBegan(GameObject? below)
    {
        if (_focused.Value is not { } field || (below?.transform.IsChildOf(field.transform) ?? false))
            return;
        // It still gets what was typed before the touch.
        field.OnFrame();
        field.Leave();
    }

    void IPointerClick.OnPointerClick(PointerEvent pointer)
    {
        Focus();
        if (!IsFocused || _view is null)
            return;
        MoveTo(_view.LetterAt(pointer.In(_view.transform)));
    }

    protected internal override void OnDisabled()
    {
        Leave();
        base.OnDisabled();
    }

    protected internal override void OnFrame()
    {
        if (!IsFocused)
            return;
        if (Input.IsPressed(Key.SelectAll))
            SelectAll();
        if (_isAllSelected && Input.Composition.Length > 0)
            Text = "";
        if (Input.Text.Length > 0)
            Write(Input.Text);
        if (Input.IsPressed(Key.Delete))
            Delete(_caret, GapBehind(_caret + 1));
        if (Input.IsPressed(Key.Left))
            MoveTo(GapBefore(_text, _caret - 1));
        if (Input.IsPressed(Key.Right))
            MoveTo(_caret + 1);
        if (Input.IsPressed(Key.Home))
            MoveTo(0);
        if (Input.IsPressed(Key.End))
            MoveTo(_text.Length);
        if (Input.IsPressed(Key.Up))
            MoveToLine(1);
        if (Input.IsPressed(Key.Down))
            MoveToLine(-1);
        if (Input.IsPressed(Key.Enter) && LineLimit == 1)
            Leave();
    }

    /// <summary>Where a text can be parted. A flag, or a letter with its accents, is several characters and one sign.</summary>
    private static IEnumerable<int> Gaps(string text) => StringInfo.ParseCombiningCharacters(text).Append(text.Length);

    private static int GapBefore(string text, int place) => Gaps(text).LastOrDefault(gap => gap <= place);

    private int GapBehind(int place) => Gaps(_text).FirstOrDefault(gap => gap >= place, _text.Length);

    private void MoveTo(int place) => (_caret, _caretTime, _isAllSelected) = (GapBehind(place), Clock.RealTime, false);

    private void MoveToLine(int way)
    {
        if (_view?.PlaceOf(_caret) is var (place, height))
            MoveTo(_view.LetterAt(place + new Vector2(0, way * height)));
    }

    /// <summary>A Mac's menu of accents and some input methods take back a letter and type another in one go.</summary>
    private void Write(string typed)
    {
        var parts = typed.Split('\b');
        Insert(parts[0]);
        foreach (var part in parts.AsSpan(1))
        {
            Delete(GapBefore(_text, _caret - 1), _caret);
            Insert(part);
        }
    }

    private void Insert(string typed)
    {
        var (text, caret) = _isAllSelected ? ("", 0) : (_text, _caret);
        var isFull = text.AsSpan().Count('\n') + typed.AsSpan().Count('\n') >= LineLimit;
        // Where no line can end, a blank still parts the words.
        char[] breaks = isFull ? ['\n', '\t'] : ['\t'];
        typed = string.Join(' ', typed.Replace("\r", "").TrimEnd(breaks).Split(breaks));
        if (typed.Length == 0)
            return;
        var room = CharacterLimit > 0 ? CharacterLimit - text.Length : typed.Length;
        var isTooLong = typed.Length > room;
        typed = typed[..GapBefore(typed, room)];
        Set(text.Insert(caret, typed), caret + typed.Length);
        if (isTooLong)
            Overflowed?.Invoke();
    }

    private void Delete(int from, int to)
    {
        if (_isAllSelected)
            (from, to) = (0, _text.Length);
        Set(_text.Remove(from, to - from), from);
    }

    private void Set(string value, int caret)
    {
        if (CharacterLimit > 0)
            value = value[..GapBefore(value, CharacterLimit)];
        var isNew = _text != value;
        _text = value;
        MoveTo(caret);
        if (!isNew)
            return;
        Show();
        Changed?.Invoke(_text);
    }

    private void Show()
    {
        var composition = IsFocused ? Input.Composition : "";
        if (_view.Exists())
            _view.Text = _text.Insert(_caret, composition);
        _placeholder.OrNull()?.SetActive(_text.Length + composition.Length == 0);
    }

    protected internal override void OnLateFrame()
    {
        if (!IsFocused || !_view.Exists())
            return;
        Show();
        if (!_caretImage.Exists())
            _caretImage = _view.gameObject.RectChild("Caret").Image(_view.Color).GetComponent<Image>()!;
        // Before the hint, not in its middle.
        var text = _view.Text.Length == 0 && _placeholder.OrNull()?.GetComponent<UiText>() is { } hint ? hint : _view;
        var (place, height) = text.PlaceOf(_caret + Input.Composition.Length);
        _caretImage.enabled = (Clock.RealTime - _caretTime) % 1 < 0.5;
        _caretImage.Color = _view.Color;
        _caretImage.RaycastTarget = false;
        _caretImage.gameObject.Rect!.Size = new Vector2(Math.Max(2, height * 0.07f), height);
        _caretImage.transform.LocalPosition = _view.transform.ToLocal(text.transform.ToWorld(new Vector3(place, 0)));
        ShowSelection();
    }

    private void ShowSelection()
    {
        if (!_selectionImage.Exists())
        {
            if (!_isAllSelected)
                return;
            _selectionImage = _view!.gameObject.RectChild("Selection")
                .Image(Color.Parse("#3f8cff").WithAlpha(0.35f)).GetComponent<Image>()!;
            _selectionImage.RaycastTarget = false;
        }
        _selectionImage.enabled = _isAllSelected;
        var area = _view!.Fit.Area;
        _selectionImage.gameObject.Rect!.Size = area.Size;
        _selectionImage.transform.LocalPosition = new Vector3(area.Center, 0);
    }
}
