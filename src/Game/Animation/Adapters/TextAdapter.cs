using System.Collections.Generic;
using System.Numerics;
using Engine;

namespace Nimbril;

/// <summary>The text of whatever component an object shows it with.</summary>
public abstract class TextAdapter
{
    public abstract GameObject? GameObject { get; }

    public abstract string Text { get; set; }

    /// <summary>The room that the text takes.</summary>
    public abstract Vector2 TextSize { get; }

    public abstract Anchor Anchor { get; set; }

    public abstract float FontSize { get; set; }

    /// <summary>Letters shrink until they fit.</summary>
    public abstract bool ResizeEnabled { get; set; }

    public abstract bool WrappingEnabled { get; set; }

    public abstract Color Color { get; set; }

    /// <summary>Free space above the text.</summary>
    public virtual float MarginTop { get; set; }

    /// <summary>The text with a line break wherever it would wrap.</summary>
    public virtual string GetTextWithLineEnding(string text, float contentWidth) => text;

    public void SetText(int value) => Text = $"{value}";

    public static TextAdapter Create(UiText text) => new UITextAdapter(text);

    public static TextAdapter Create(WorldText textMesh) => new TextMeshAdapter(textMesh);

    /// <summary>All texts in and below the object, hidden ones included.</summary>
    public static TextAdapter Create(GameObject go, TextType textType = TextType.All)
    {
        var found = new List<TextAdapter>();
        go.TraverseGameObjects(item =>
        {
            if (textType.HasFlag(TextType.UIText) && item.GetComponent<UiText>() is { } text)
                found.Add(Create(text));
            else if (textType.HasFlag(TextType.TextMesh) && item.GetComponent<WorldText>() is { } textMesh)
                found.Add(Create(textMesh));
        });
        return found.Count == 1 ? found[0] : new CompositeTextAdapter(found);
    }

    /// <summary>Of the first text in or below the object.</summary>
    public static void SetText(GameObject? go, string text)
    {
        if (!go.Exists())
            return;
        if (go.GetComponentInChildren<UiText>() is { } shown)
            shown.Text = text;
        else if (go.GetComponentInChildren<WorldText>() is { } textMesh)
            textMesh.Text = text;
    }
}
