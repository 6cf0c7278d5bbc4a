using Engine;
using Pellwright;

namespace Nimbril;

/// <summary>The gift box at the end of the bar.</summary>
[Template("Events/GrandPrize")]
public sealed class DecoGrandPrize : ItemRewardEventDecoration
{
    public override void Build()
    {
        base.Build();
        Location = ViewRewardLocation.Right;
        Icon.Sprite = Resources.Load<Sprite>("icons/icon-chest");
        Icon.gameObject.Stretched(-10, -16, -10, -4);
    }
}
