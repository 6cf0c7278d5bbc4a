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
    private static readonly PerGame<TextBlock> _ruler = new(() => new TextBlock());

    private readonly TextBlock _block = new();
    private TextGrid _grid;
    private int _seenVersion = -1, _fittedVersion = -1;
    private float _fittedRatio;
    private Insets _margin;

    public string Text
    {
        get => _block.Text;
        set => Change(ref _block.Text, value ?? "");
    }

    /// <summary>In pixels of the design; with <see cref="AutoSize"/> the largest size.</summary>
    public float FontSize
    {
        get => _block.FontSize;
        set => Change(ref _block.FontSize, value);
    }

    /// <summary>Shrinks the letters until the text fits into the rectangle.</summary>
    public bool AutoSize
    {
        get => _block.AutoSize;
        set => Change(ref _block.AutoSize, value);
    }

    /// <summary>The heavier cut of the font.</summary>
    public bool IsBold
    {
        get => _block.IsBold;
        set => Change(ref _block.IsBold, value);
    }

    /// <summary>Where the text stands in its rectangle.</summary>
    public Anchor Alignment
    {
        get => _block.Alignment;
        set => Change(ref _block.Alignment, value, isSameSize: true);
    }

    public bool Wraps
    {
        get => _block.Wraps;
        set => Change(ref _block.Wraps, value);
    }

    /// <summary>False shows marks as they are written: for whatever a player typed.</summary>
    public bool HasMarks
    {
        get => _block.HasMarks;
        set => Change(ref _block.HasMarks, value);
    }

    /// <summary>Kept free within the rectangle.</summary>
    public Insets Margin
    {
        get => _margin;
        set => Change(ref _margin, value);
    }

    /// <summary>Outline, shadow and tint.</summary>
    public TextMaterial? TextMaterial
    {
        get => _block.Material;
        set => Change(ref _block.Material, value, isSameSize: true);
    }

    /// <summary>The colour at the foot of the letters, when it differs from that at their top.</summary>
    public Color? BottomColor
    {
        get => _block.BottomColor;
        set => Change(ref _block.BottomColor, value, isSameSize: true);
    }

    /// <summary>Shows only this many letters, while all keep their places: for a text that appears letter by letter.</summary>
    public int VisibleLetters
    {
        get => _block.VisibleLetters;
        set => Change(ref _block.VisibleLetters, value, isSameSize: true);
    }

    /// <summary>How many there are without the marks; a picture counts as one.</summary>
    public int LetterCount => _block.LetterCount;

    /// <summary>Its width without wrapping.</summary>
    public float PreferredWidth => _block.Measure(float.PositiveInfinity).X + _margin.Left + _margin.Right;

    public float PreferredHeight
    {
        get
        {
            // The box also tells whether it is a limit.
            var width = Box.Width;
            return _block.Measure(width).Y + _margin.Top + _margin.Bottom;
        }
    }

    public TextFit Fit => _block.GetFit(Box);

    private Rect Box
    {
        get
        {
            _block.IsFree = gameObject.Rect is not { HasSize: true };
            var rect = Rect;
            return new Rect(rect.XMin + _margin.Left, rect.YMin + _margin.Bottom,
                rect.Width - _margin.Left - _margin.Right, rect.Height - _margin.Top - _margin.Bottom);
        }
    }

    /// <summary>The size that any text would take here, when it may be this wide.</summary>
    public Vector2 GetPreferredSize(string text, float width)
    {
        var other = _ruler.Value;
        (other.Text, other.FontSize, other.IsBold) = (text, _block.FontSize, _block.IsBold);
        (other.HasMarks, other.Wraps) = (_block.HasMarks, _block.Wraps);
        return other.Measure(width);
    }

    /// <summary>The middle and the height of a caret before that letter.</summary>
    internal (Vector2 Place, float Height) PlaceOf(int letter) => _block.PlaceOf(letter, Box);

    internal int LetterAt(Vector2 point) => _block.LetterAt(point, Box);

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
            if (version == _fittedVersion && _fittedRatio == UiView.PixelRatio)
                return false;
            if (version != _seenVersion)
            {
                _seenVersion = version;
                return !_grid.Serves(transform.LocalToWorld);
            }
            (_fittedVersion, _fittedRatio) = (version, UiView.PixelRatio);
            return TextGrid.For(transform.LocalToWorld, isAtRest: true) != _grid;
        }
    }

    protected override void Fill(GraphicMesh mesh)
    {
        _grid = TextGrid.For(transform.LocalToWorld, isAtRest: transform.Version == _fittedVersion);
        _block.Color = Tint;
        _block.Fill(mesh, Box, _grid, Material);
    }
}
