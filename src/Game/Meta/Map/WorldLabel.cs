using System;
using Engine;

namespace Nimbril;

/// <summary>Keeps the <see cref="WorldText"/> of its object in the player's language.</summary>
public sealed class WorldLabel : Component
{
    private LanguageType? _shown;

    public TextID TextID { get; set; }

    /// <summary>In units of the world; a longer text is made smaller.</summary>
    public float? MaxWidth { get; set; }

    protected override void OnFrame()
    {
        if (_shown == TextManager.CurrentLanguage)
            return;
        _shown = TextManager.CurrentLanguage;
        var text = GetComponent<WorldText>()!;
        text.Text = TextManager.GetText(TextID);
        if (MaxWidth is { } width)
            gameObject.Scaled(Math.Min(1, width / text.Size.X));
    }
}
