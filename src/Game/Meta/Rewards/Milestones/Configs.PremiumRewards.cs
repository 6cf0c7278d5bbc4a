using System.Collections.Generic;
using System.Linq;
using Engine;

namespace Nimbril;

/// <content>Rewards that open at some levels; the price at which the player bought the game decides which.</content>
public static partial class Configs
{
    private static readonly PerGame<List<PremiumRewardData>[]> _premiumRewards = new(static () =>
        [.. new[] { "PremiumReward", "PremiumReward1", "PremiumReward2", "PremiumReward3" }
            .Select(name => ConfigTable.Read(name, static row => new PremiumRewardData(row)))]);

    public static List<ItemData>? PremiumRewardData => _premiumRewards.Value[0].ForceGet(0)?.listItem;

    public static IReadOnlyList<PremiumRewardData> GetPremiumRewards(int indexDiscount)
        => _premiumRewards.Value[indexDiscount is 1 or 2 ? indexDiscount : 3];

    public static int GetPremiumRewardCount(int indexDiscount) => GetPremiumRewards(indexDiscount).Count;
}
