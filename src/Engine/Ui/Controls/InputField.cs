using System;
using System.Numerics;

namespace Engine;

/// <summary>A line of text that the player writes. A tap gives it the keyboard, a tap elsewhere takes it away.</summary>
public class InputField : Selectable, IPointerClick
{
    private static readonly PerGame<InputField?> focused = new();

    private string text = "";
    private int caret;
    private Image? caretImage;
    private double caretTime;
    private UiText? view;
    private GameObject? placeholder;

    /// <summary>With the new text, whoever changed it.</summary>
    public event Action<string>? Changed;

    /// <summary>The player pressed Enter or went elsewhere.</summary>
    public event Action<string>? Edited;

    public string Text
    {
        get => text;
        set => Set(value ?? "", caret: int.MaxValue);
    }

    /// <summary>The most characters; 0 for no end.</summary>
    public int CharacterLimit { get; set; }

    public bool IsFocused => ReferenceEquals(focused.Value, this);

    /// <summary>Shows the text. Marks in it are shown as they were typed.</summary>
    public UiText? View
    {
        get => view;
        set
        {
            view = value;
            view?.HasMarks = false;
            Show();
        }
    }

    /// <summary>Seen while the field is empty.</summary>
    public GameObject? Placeholder
    {
        get => placeholder;
        set
        {
            placeholder = value;
            Show();
        }
    }

    public void Focus()
    {
        if (IsFocused || !IsInteractable)
            return;
        focused.Value?.Leave();
        focused.Value = this;
        caret = text.Length;
        caretTime = Clock.RealTime;
    }

    /// <summary>Gives the keyboard back.</summary>
    public void Leave()
    {
        if (!IsFocused)
            return;
        focused.Value = null;
        if (caretImage.Exists())
            caretImage.enabled = false;
        Edited?.Invoke(text);
    }

    internal static void TouchBegan(GameObject? below)
    {
        if (focused.Value is { } field && !(below?.transform.IsChildOf(field.transform) ?? false))
            field.Leave();
    }

    void IPointerClick.OnPointerClick(PointerEvent pointer)
    {
        Focus();
        if (!IsFocused || view is null)
            return;
        caret = view.LetterAt(pointer.In(view.transform));
        caretTime = Clock.RealTime;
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
        if (Input.Text.Length > 0)
            Insert(Input.Text);
        if (Input.IsPressed(Key.Backspace) && caret > 0)
            Delete(Step(-1), caret);
        if (Input.IsPressed(Key.Delete) && caret < text.Length)
            Delete(caret, Step(1));
        if (Input.IsPressed(Key.Left))
            MoveTo(Step(-1));
        if (Input.IsPressed(Key.Right))
            MoveTo(Step(1));
        if (Input.IsPressed(Key.Home))
            MoveTo(0);
        if (Input.IsPressed(Key.End))
            MoveTo(text.Length);
        if (Input.IsPressed(Key.Enter))
            Leave();
    }

    /// <summary>The place beside the caret; signs of two characters are never torn apart.</summary>
    private int Step(int way)
    {
        var place = Math.Clamp(caret + way, 0, text.Length);
        return place > 0 && place < text.Length && char.IsLowSurrogate(text[place]) ? place + way : place;
    }

    private void MoveTo(int place) => (caret, caretTime) = (place, Clock.RealTime);

    private void Insert(string typed)
    {
        // A pasted text may hold several lines.
        typed = string.Concat(typed.Split('\n', '\r', '\t'));
        var room = CharacterLimit > 0 ? Math.Max(0, CharacterLimit - text.Length) : typed.Length;
        if (typed.Length > room)
            typed = typed[..(room > 0 && char.IsHighSurrogate(typed[room - 1]) ? room - 1 : room)];
        Set(text.Insert(caret, typed), caret + typed.Length);
    }

    private void Delete(int from, int to) => Set(text.Remove(from, to - from), from);

    private void Set(string value, int caret)
    {
        if (CharacterLimit > 0 && value.Length > CharacterLimit)
            value = value[..CharacterLimit];
        this.caret = Math.Min(caret, value.Length);
        caretTime = Clock.RealTime;
        if (text == value)
            return;
        text = value;
        Show();
        Changed?.Invoke(text);
    }

    private void Show()
    {
        if (view.Exists())
            view.Text = text;
        placeholder.OrNull()?.SetActive(text.Length == 0);
    }

    protected internal override void OnLateFrame()
    {
        if (!IsFocused || !view.Exists())
            return;
        if (!caretImage.Exists())
            caretImage = view.gameObject.RectChild("Caret").Image(view.Color).GetComponent<Image>()!;
        var (place, height) = view.PlaceOf(caret);
        caretImage.enabled = (Clock.RealTime - caretTime) % 1 < 0.5;
        caretImage.Color = view.Color;
        caretImage.RaycastTarget = false;
        caretImage.gameObject.Rect!.Size = new Vector2(Math.Max(2, height * 0.07f), height);
        caretImage.transform.LocalPosition = new Vector3(place, 0);
    }
}
