namespace Nimbril;

/// <content>Eight rewards for new players, bought with stars.</content>
public static partial class GamePrefs
{
    private const int AllStartRewards = 0b1111_1111;

    public static int StartRewardStars { get => GameData.StartRewardStars; set => GameData.StartRewardStars = value; }

    public static bool IsClaimedStartReward(int index) => IsOn(GameData.ClaimedStartRewards, index);

    public static void SetClaimedStartReward(int index, bool isClaimed)
        => GameData.ClaimedStartRewards = Set(GameData.ClaimedStartRewards, index, isClaimed);
}
