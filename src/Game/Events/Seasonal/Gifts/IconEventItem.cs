using Engine;

namespace Nimbril;

/// <summary>Shows on its image what the running event collects.</summary>
public sealed class IconEventItem : Component
{
    protected override void OnEnabled() => GetComponent<Image>()!.Sprite = UIFactory.GetSpriteItemRewards(ItemType.EventItem);
}
