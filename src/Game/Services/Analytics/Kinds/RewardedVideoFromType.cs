namespace Nimbril;

/// <summary>What a video was watched for, for the analytics.</summary>
public enum RewardedVideoFromType
{
    Non = -1,
    DailyRewards,
    BuyMoreLive,
    BuyMoreTickets,
    BuyMoreMoves,
    LuckyCards,
    PlayUnblockCar,
    BuyMoreBrainOutTickets,
    X2UnblockCar,
    Add3MovesAtStartLevel,
    ShopFreeCoin,
    AddBooster,
    ChangeCar,
    OnlineGiftReward1,
    OnlineGiftReward2,
    OnlineGiftReward3,
    X2LuckyCard,
    X2DailyReward,
    X2LevelReward,
    PlayMatchThree,
}
