using System.Linq;

namespace Nimbril;

/// <content>What the paid edition gives as the player gets on.</content>
public static partial class GamePrefs
{
    /// <summary>Which table of rewards is the player's; -1 until the first start has chosen.</summary>
    public static int IndexPremiumReward { get => UserData.PremiumRewardIndex; set => UserData.PremiumRewardIndex = value; }

    /// <summary>All of them were claimed.</summary>
    public static bool ClaimedPremiumReward
    {
        get => UserData.IsOn(UserDataFlags.ClaimedPremiumRewards);
        set => UserData.SetOn(UserDataFlags.ClaimedPremiumRewards, value);
    }

    public static bool CanGetPremiumRewards => RemoteConfig.PremiumApp && Configs.PaidApp && !ClaimedPremiumReward;

    /// <summary>One can be claimed now.</summary>
    public static bool HasPremiumRewards
        => CanGetPremiumRewards && Enumerable.Range(0, Configs.GetPremiumRewardCount(IndexPremiumReward))
            .Any(static index => RemoteConfig.LevelUnlockPremiumRewards.ForceGet(index) < MaxLevel && !IsClaimedPremiumReward(index));

    public static bool IsClaimedPremiumReward(int index) => UserData.ClaimedPremiumRewards(index);

    public static void SetClaimedPremiumReward(params int[] indices)
    {
        foreach (var index in indices)
            UserData.SetClaimedPremiumRewards(index, true);
    }
}
