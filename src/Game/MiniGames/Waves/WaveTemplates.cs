using Engine;

namespace Nimbril.MiniGames;

/// <summary>A signpost. Beside the board a narrow window has no room for it, so it stands up on the verge.</summary>
[Template("Waves/WaveText")]
internal sealed class WaveTextTemplate() : EntityTemplate(null)
{
    public override void Build(GameObject root)
    {
        var sign = AddSprite(root, "Sign", "waves/sign", SortingOrders.MaxObjectAbove).gameObject.At(2.6f, 3.95f).Scaled(1.3f);
        var text = sign.Child("Text").At(0, 0.26f).AddComponent<WorldText>();
        (text.FontSize, text.Color, text.SortingOrder) = (26, Color.Parse("#3a2a5c"), SortingOrders.MaxObjectAbove + 1);
    }
}

/// <summary>A strip on the road, stretched to the length that it needs.</summary>
internal abstract class StripTemplate(string drawing, int order) : EntityTemplate(null)
{
    public override void Build(GameObject root) => AddSprite(root, "Body", drawing, order).DrawMode = SpriteDrawMode.Tiled;
}

[Template("Waves/LeftBar")]
internal sealed class LeftBarTemplate() : StripTemplate("waves/bunting", SortingOrders.MaxObjectAbove);

[Template("Waves/RightBar")]
internal sealed class RightBarTemplate() : StripTemplate("waves/stop-line", SortingOrders.ObjectBelow);

[Template("Waves/Line")]
internal sealed class LineTemplate() : StripTemplate("waves/lane", SortingOrders.Ground);
