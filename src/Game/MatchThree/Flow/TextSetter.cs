using Engine;
using Nimbril;

namespace MatchThree;

/// <summary>Writes into all texts of an object.</summary>
public sealed class TextSetter : Component
{
    /// <summary>Without one, its own.</summary>
    public GameObject? TextObject { get; set; }

    private TextAdapter Adapter => field ??= TextAdapter.Create(TextObject ?? gameObject);

    public void SetInt(int value) => Adapter.SetText(value);

    public void SetText(string text) => Adapter.Text = text;
}
