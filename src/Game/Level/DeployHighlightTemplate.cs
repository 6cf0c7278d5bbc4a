using Engine;

namespace Nimbril;

[Template("Board/DeployHighlight")]
internal sealed class DeployHighlightTemplate : Template
{
    public override void Build(GameObject root)
    {
        var band = AddSprite(root, "Background", "board/lane-band", SortingOrders.ObjectBelow - 2);
        var frame = AddSprite(root, "Border", "board/lane-frame", SortingOrders.ObjectBelow - 1);
        var touch = AddSprite(root, "DeployTouch", "board/deploy-touch", SortingOrders.ObjectBelow - 1);
        root.With<DeployHighlight>(highlight =>
        {
            (highlight.Background, highlight.Border, highlight.DeployTouch) = (band, frame, touch.gameObject);
        });
    }

    private static SpriteRenderer AddSprite(GameObject root, string name, string path, int order)
    {
        var renderer = root.Child(name).AddComponent<SpriteRenderer>();
        renderer.Sprite = Resources.Load<Sprite>(path);
        renderer.DrawMode = SpriteDrawMode.Sliced;
        renderer.SortingOrder = order;
        return renderer;
    }
}
