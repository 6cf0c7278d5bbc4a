using System;
using System.Globalization;

namespace Nimbril;

/// <summary>How a tutorial's text stands on a point. Only top and bottom centre count; all others centre it.</summary>
public enum Alignment
{
    Center,
    TopLeft,
    TopCenter,
    TopRight,
    LeftCenter,
    RightCenter,
    BottomLeft,
    BottomCenter,
    BottomRight,
}

/// <summary>The place of a tutorial's text in a level, written as "6.5_2".</summary>
/// <param name="Row">Of the board; 6.5 is between two rows.</param>
/// <param name="Pivot">With Top the text hangs below the row, with Bottom it stands above it.</param>
public sealed record PopupPosition(float Row = 0, Pivot Pivot = PopupPosition.DefaultPivot)
{
    public const Pivot DefaultPivot = Pivot.Center;

    /// <summary>What is no number reads as 0.</summary>
    public static PopupPosition Deserialize(string? json)
    {
        var cut = json?.IndexOf('_', StringComparison.Ordinal) ?? -1;
        var row = float.TryParse(cut > 0 ? json![..cut] : json, CultureInfo.InvariantCulture, out var number) ? number : 0;
        return new(row, cut > 0 && int.TryParse(json![(cut + 1)..], out var pivot) ? (Pivot)pivot : DefaultPivot);
    }

    public string Serialize() => $"{Row}_{(int)Pivot}";
}
