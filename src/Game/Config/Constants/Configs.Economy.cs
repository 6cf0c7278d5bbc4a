namespace Nimbril;

/// <content>What things cost, and how many one gets.</content>
public static partial class Configs
{
    /// <summary>Coins in one coin reward of a mini game.</summary>
    public const int CoinBase = 10;

    public const int JokerBuyAmount = 3;
    public const int JokerBuyCoins = 150;

    public const int ClownBuyAmount = 3;
    public const int ClownBuyCoins = 200;

    public const int PoliceCarBuyAmount = 3;
    public const int PoliceCarBuyCoins = 250;

    public const int NextCarBuyAmount = 3;
    public const int NextCarBuyCoins = 90;

    public const int AddMovesBuyAmount = 3;
    public const int AddMovesBuyCoins = 150;

    public const int DoubleManaBuyAmount = 3;
    public const int DoubleManaBuyCoins = 180;

    public const int ChangeCarBuyAmount = 3;
    public const int ChangeCarBuyCoins = 60;

    public const int ParkingJamTicketUnlockAmount = 15;
    public const int ParkingJamTicketBuyAmount = 20;
    public const int ParkingJamTicketBuyCoins = 50;

    public const int SlowdownUnlockAmount = 1;
    public const int SlowdownBuyAmount = 3;
    public const int SlowdownBuyCoins = 90;

    public const int DiceUnlockAmount = 1;
    public const int DiceBuyAmount = 10;
    public const int DiceBuyCoins = 200;

    public const int MaxLives = 5;
    public const int FreeLifeSeconds = 1800;
    public const int MaxTickets = 5;
    public const int FreeTicketSeconds = 2700;
    public const int RefilLiveCoin = 60;
    public const int RefillLiveOldCoin = 100;
    public const int RefillTicketCoin = 50;
    public const int RefillTicketOldCoin = 100;

    /// <summary>How likely a life is among the rewards of a mini game.</summary>
    public const int LifeWeight = 25;

    public const int LoginFacebookCoinReward = 20;
    public const int SpinWheelCostCoin = 60;
    public const int PickCardCostCoin = 60;
    public const int CoinRewardUnlockZone = 30;

    // What it costs to go on without moves, the first, second and every further time; the raw prices are struck out.

    public const int NoMoreMoveCoin1 = 90;
    public const int NoMoreMoveCoin2 = 190;
    public const int NoMoreMoveCoin3 = 290;
    public const int NoMoreMoveCoinRaw1 = 150;
    public const int NoMoreMoveCoinRaw2 = 300;
    public const int NoMoreMoveCoinRaw3 = 450;
    public const int NoMoreMovesAddMoves = 5;
    public const int NoMoreMovesVideoAddMoves = 3;

    /// <summary>Two of them are free: they cost as much as two small packs.</summary>
    public const int NoMoreMovesAddManyMoves = 12;
    public const int NoMoreMovesManyPriceFactor = 2;

    /// <summary>A consolation for losing a hard level again.</summary>
    public const int LoseRewardJokers = 2;

    public const int MovesPerItemAddmoves = 3;

    public static float CoinsPerNextCar => (float)NextCarBuyCoins / NextCarBuyAmount;
    public static float CoinsPerAddMoves => (float)AddMovesBuyCoins / AddMovesBuyAmount;
    public static float CoinsPerDoubleMana => (float)DoubleManaBuyCoins / DoubleManaBuyAmount;

    public static int GetNoMoreMovesCoins(int boughtCount) => boughtCount switch
    {
        <= 0 => NoMoreMoveCoin1,
        1 => NoMoreMoveCoin2,
        _ => NoMoreMoveCoin3,
    };

    public static int GetNoMoreMovesRawCoins(int boughtCount) => boughtCount switch
    {
        <= 0 => NoMoreMoveCoinRaw1,
        1 => NoMoreMoveCoinRaw2,
        _ => NoMoreMoveCoinRaw3,
    };
}
