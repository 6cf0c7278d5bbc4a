using Engine;

namespace Nimbril;

/// <summary>One item in a <see cref="RewardBubble"/>.</summary>
[Template(Path)]
internal sealed class ItemViewRewardTemplate : Template
{
    public const string Path = "Rewards/ItemViewReward";

    public override bool IsInterface => true;

    public override void Build(GameObject root) => root.RewardItem(RewardBubble.ItemSize);
}
