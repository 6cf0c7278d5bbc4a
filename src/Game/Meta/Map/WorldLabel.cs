using Engine;

namespace Nimbril;

/// <summary>Keeps the <see cref="WorldText"/> of its object in the player's language.</summary>
public sealed class WorldLabel : Component
{
    private LanguageType? _shown;

    public TextID TextID { get; set; }

    protected override void OnFrame()
    {
        if (_shown == TextManager.CurrentLanguage)
            return;
        _shown = TextManager.CurrentLanguage;
        GetComponent<WorldText>()!.Text = TextManager.GetText(TextID);
    }
}
