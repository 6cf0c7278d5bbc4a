using Engine;

namespace Nimbril;

/// <summary>For an object that shows nothing itself: begins with the colour of what is below it, and changes nothing.</summary>
public sealed class DefaultColorAdapter(GameObject go) : ColorAdapter(go)
{
    public override Color Color { get; set; } = go.GetComponentInChildren<SpriteRenderer>()?.Color
        ?? go.GetComponentInChildren<Renderer>()?.SharedMaterial?.Color
        ?? go.GetComponentInChildren<Image>()?.Color ?? go.GetComponentInChildren<UiText>()?.Color ?? Color.White;
}
