using System.Linq;
using Engine;

namespace Nimbril;

public static partial class ExtensionMethods
{
    /// <summary>How much higher a text has to become to count as a line more.</summary>
    private const float LineEpsilon = 0.01f;

    /// <summary>A text that is missing or empty leaves the label as it is.</summary>
    public static void SetText(this UiText label, TextID textID)
    {
        if (TextManager.GetText(textID) is { Length: > 0 } text)
            label.Text = text;
    }

    public static string GetText(this TextID2 textID) => TextManager2.GetText(textID);

    /// <summary>
    /// The text with line breaks where the label would wrap it: written out letter by letter, no word jumps to the next
    /// line.
    /// </summary>
    public static string GetTextWithLineEnding(this UiText label, string text)
        => label.Rect is { Width: > 0, Height: > 0 } rect ? label.GetTextWithLineEnding(text, rect.Width) : text;

    public static string GetTextWithLineEnding(this UiText label, string text, float width)
        => string.Join('\n', text.Split('\n').Select(line => BreakLine(label, line, width)));

    private static string BreakLine(UiText label, string text, float width)
    {
        var space = text.IndexOf(' ');
        if (space <= 0)
            return text;
        var height = label.GetPreferredSize(text[..space], width).Y;
        while (space >= 0)
        {
            var next = text.IndexOf(' ', space + 1);
            var withNextWord = label.GetPreferredSize(next < 0 ? text : text[..next], width).Y;
            if (withNextWord > height + LineEpsilon)
            {
                text = $"{text[..space]}\n{text[(space + 1)..]}";
                height = withNextWord;
            }
            space = next;
        }
        return text;
    }
}
