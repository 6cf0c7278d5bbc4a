using Engine;

namespace Nimbril;

[Template("Board/HintHand")]
internal sealed class HintHandTemplate : Template
{
    public override void Build(GameObject root)
    {
        var hand = root.AddComponent<SpriteRenderer>();
        hand.Sprite = Resources.Load<Sprite>("ui/hand");
        (hand.SortingLayerId, hand.SortingOrder) = (SortingLayers.UIID, SortingOrders.UIAboveCanvasOverlay);
        root.AddComponent<HintHand>();
    }
}
