using System.Collections.Generic;
using System.Numerics;

namespace Engine;

/// <summary>
/// A text in its rectangle, wrapped by words; in an object that was never given a size it is free to grow. Marks change
/// parts of it: <c>&lt;b&gt; &lt;i&gt; &lt;u&gt; &lt;size=50&gt; &lt;color=#ff0000&gt; &lt;material=NAME&gt;</c>, each
/// closed by <c>&lt;/b&gt;</c> and so on, and <c>&lt;sprite index=2&gt;</c>, which is the drawing text/2.
/// </summary>
public class UiText : Graphic, IContentSize
{
    private static readonly PerGame<TextBlock> ruler = new(() => new TextBlock());

    private readonly TextBlock block = new();
    private TextGrid grid;
    private int seenVersion = -1, fittedVersion = -1;
    private float fittedRatio;
    private Insets margin;

    public string Text
    {
        get => block.Text;
        set => Change(ref block.Text, value ?? "");
    }

    /// <summary>In pixels of the design; with <see cref="AutoSize"/> the largest size.</summary>
    public float FontSize
    {
        get => block.FontSize;
        set => Change(ref block.FontSize, value);
    }

    /// <summary>Shrinks the letters until the text fits into the rectangle.</summary>
    public bool AutoSize
    {
        get => block.AutoSize;
        set => Change(ref block.AutoSize, value);
    }

    /// <summary>The smallest letters with <see cref="AutoSize"/>.</summary>
    public float MinFontSize
    {
        get => block.MinFontSize;
        set => Change(ref block.MinFontSize, value);
    }

    /// <summary>The heavier cut of the font.</summary>
    public bool IsBold
    {
        get => block.IsBold;
        set => Change(ref block.IsBold, value);
    }

    /// <summary>Where the text stands in its rectangle.</summary>
    public Anchor Alignment
    {
        get => block.Alignment;
        set => Change(ref block.Alignment, value, isSameSize: true);
    }

    public bool Wraps
    {
        get => block.Wraps;
        set => Change(ref block.Wraps, value);
    }

    /// <summary>False shows marks as they are written: for whatever a player typed.</summary>
    public bool HasMarks
    {
        get => block.HasMarks;
        set => Change(ref block.HasMarks, value);
    }

    /// <summary>Kept free within the rectangle.</summary>
    public Insets Margin
    {
        get => margin;
        set => Change(ref margin, value);
    }

    /// <summary>Outline, shadow and tint.</summary>
    public TextMaterial? TextMaterial
    {
        get => block.Material;
        set => Change(ref block.Material, value, isSameSize: true);
    }

    /// <summary>The colour at the foot of the letters, when it differs from that at their top.</summary>
    public Color? BottomColor
    {
        get => block.BottomColor;
        set => Change(ref block.BottomColor, value, isSameSize: true);
    }

    /// <summary>Shows only so many letters, while all keep their places: for a text that is written before our eyes.</summary>
    public int VisibleLetters
    {
        get => block.VisibleLetters;
        set => Change(ref block.VisibleLetters, value, isSameSize: true);
    }

    /// <summary>How many there are without the marks; a picture counts as one.</summary>
    public int LetterCount => block.LetterCount;

    /// <summary>Its width without wrapping.</summary>
    public float PreferredWidth => block.Measure(float.PositiveInfinity).X + margin.Left + margin.Right;

    public float PreferredHeight
    {
        get
        {
            // The box also tells whether it is a limit.
            var width = Box.Width;
            return block.Measure(width).Y + margin.Top + margin.Bottom;
        }
    }

    private Rect Box
    {
        get
        {
            block.IsFree = gameObject.Rect is not { HasSize: true };
            var rect = Rect;
            return new Rect(rect.XMin + margin.Left, rect.YMin + margin.Bottom,
                rect.Width - margin.Left - margin.Right, rect.Height - margin.Top - margin.Bottom);
        }
    }

    /// <summary>The size that any text would take here, when it may be this wide.</summary>
    public Vector2 GetPreferredSize(string text, float width)
    {
        var other = ruler.Value;
        (other.Text, other.FontSize, other.IsBold) = (text, block.FontSize, block.IsBold);
        (other.HasMarks, other.Wraps) = (block.HasMarks, block.Wraps);
        return other.Measure(width);
    }

    /// <summary>The middle and the height of a caret before that letter.</summary>
    internal (Vector2 Place, float Height) PlaceOf(int letter) => block.PlaceOf(letter, Box);

    internal int LetterAt(Vector2 point) => block.LetterAt(point, Box);

    private void Change<T>(ref T field, T value, bool isSameSize = false)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        if (isSameSize)
            SetDirty();
        else
            SetLayoutDirty();
    }

    /// <summary>While it moves, the letters keep their distances; at rest they are fitted to the pixels.</summary>
    private protected override bool IsOutdated
    {
        get
        {
            var version = transform.Version;
            if (version == fittedVersion && fittedRatio == UiView.PixelRatio)
                return false;
            if (version != seenVersion)
            {
                seenVersion = version;
                return TextGrid.ScaleFor(transform.LocalToWorld) != grid.Scale;
            }
            (fittedVersion, fittedRatio) = (version, UiView.PixelRatio);
            return TextGrid.For(transform.LocalToWorld) != grid;
        }
    }

    protected override void Fill(GraphicMesh mesh)
    {
        grid = TextGrid.For(transform.LocalToWorld);
        block.Color = Tint;
        block.Fill(mesh, Box, grid, Material);
    }
}
