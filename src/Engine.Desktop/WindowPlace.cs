using System;
using System.Drawing;

namespace Engine.Desktop;

/// <summary>Where the window stands, without its frame, in the desktop's own units. Without a place the system chooses.</summary>
public sealed record WindowPlace(int Width, int Height, int? X = null, int? Y = null, bool IsMaximized = false, bool IsFullScreen = false)
{
    /// <summary>Of the frame, with some to spare: what it really takes is known only once the window is there.</summary>
    private const int TitleHeight = 40, BorderWidth = 8;

    /// <summary>Of the first window, on a display with room for it.</summary>
    private const int LongSide = 1600, ShortSide = 900;

    /// <summary>On most displays.</summary>
    public static WindowPlace First { get; } = new(LongSide, ShortSide);

    /// <summary>
    /// The same place if it lies in the area; otherwise it is moved there with its frame, and made smaller if it must be. Without a place
    /// it is a first window, which takes the shape of the area and stands in its middle.
    /// </summary>
    /// <param name="area">Of a display, without the task bar.</param>
    /// <param name="scale">Of what the display shows.</param>
    public WindowPlace FitInto(Rectangle area, float scale)
    {
        var (title, border) = ((int)(TitleHeight * scale), (int)(BorderWidth * scale));
        var room = Rectangle.FromLTRB(area.Left + border, area.Top + title, area.Right - border, area.Bottom - border);
        if (X is not { } x || Y is not { } y)
        {
            var (width, height) = area.Width > area.Height ? (LongSide, ShortSide) : (ShortSide, LongSide);
            var first = Shrink(width * scale, height * scale, room);
            return new WindowPlace(first.Width, first.Height,
                room.X + (room.Width - first.Width) / 2, room.Y + (room.Height - first.Height) / 2);
        }
        if (y > area.Top && area.Contains(new Rectangle(x, y, Width, Height)))
            return this;
        var fitting = Shrink(Width, Height, room);
        return this with
        {
            Width = fitting.Width,
            Height = fitting.Height,
            X = Math.Clamp(x, room.Left, room.Right - fitting.Width),
            Y = Math.Clamp(y, room.Top, room.Bottom - fitting.Height),
        };
    }

    /// <summary>Keeps its shape.</summary>
    private static Size Shrink(float width, float height, Rectangle room)
    {
        var scale = Math.Min(1, Math.Min(room.Width / width, room.Height / height));
        return new Size((int)(width * scale), (int)(height * scale));
    }
}
