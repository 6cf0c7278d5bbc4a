using Engine;

namespace Nimbril;

public enum TimeStyle
{
    OnSheet,
    OnMap,
}

/// <summary>Parts that the screens of the events share.</summary>
public static class EventBuilding
{
    /// <summary>A clock and the time that is left.</summary>
    public static TimeCountdown2 Countdown(this GameObject parent, TimeStyle style = TimeStyle.OnSheet)
    {
        var isOnSheet = style == TimeStyle.OnSheet;
        var time = parent.RectChild("Time").Image(isOnSheet ? "ui/panel-inset" : "ui/pill")
            .Sized(isOnSheet ? 240 : 214, isOnSheet ? 56 : 52);
        time.RectChild("Icon").TickingClock().Sized(50, 50).Anchored(Anchor.Left, isOnSheet ? 10 : 2, 0);
        var text = time.RectChild("Text").Stretched(60, 0, 16, 0);
        var countdown = time.AddComponent<TimeCountdown2>();
        countdown.TextCooldown
            = isOnSheet ? text.Text(TextID.Blank_Text, 30, PopupBuilding.Ink) : text.Text(TextID.Blank_Text, 28, ColorType.Non);
        return countdown;
    }

    /// <summary>One of the numbered rows that explain an event. Returns the place of its picture.</summary>
    public static GameObject StepRow(this GameObject panel, int index, TextID text, out GameObject label)
    {
        const float RowHeight = 176;
        var row = panel.RectChild("Step").Image("ui/panel-inset").Sized(510, RowHeight - 20)
            .Anchored(Anchor.Top, 0, -90 - index * RowHeight);
        var picture = row.RectChild("Picture").Sized(130, 130).Anchored(Anchor.Left, 34);
        row.RectChild("Badge").Image("ui/badge").Sized(50, 50).Anchored(Anchor.TopLeft, -12, 10)
            .RectChild("Number").Stretched().Text($"{index + 1}", 28, UIFactory.GetTextMeshMaterial(ColorType.Red));
        label = row.RectChild("Text").Stretched(186, 10, 20, 10).Text(text, 32, PopupBuilding.Ink, Anchor.Left);
        return picture;
    }
}
