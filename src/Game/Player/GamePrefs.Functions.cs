namespace Nimbril;

/// <content>Which features of the game are open to the player.</content>
public static partial class GamePrefs
{
    public static bool IsFunctionUnlocked(UnlockFunctionType type) => UserData.IsFunctionUnlocked(type);
    public static void SetFunctionUnlocked(UnlockFunctionType type, bool unlocked = true) => UserData.SetFunctionUnlocked(type, unlocked);
    public static void RemoveFunctionUnlocked(UnlockFunctionType type) => SetFunctionUnlocked(type, false);

    /// <summary>
    /// Whether nothing is left to unlock. That is so, too, for a feature that is switched off: it must not be announced.
    /// </summary>
    public static bool IsFunctionUnlocked2(UnlockFunctionType type) => type switch
    {
        UnlockFunctionType.Non or UnlockFunctionType.LuckyWheel or UnlockFunctionType.UnlockCoin
            or UnlockFunctionType.FreeVideoCoin or UnlockFunctionType.SpecialOffer or UnlockFunctionType.NextCar
            or UnlockFunctionType.AddMoves or UnlockFunctionType.DoubleMana or UnlockFunctionType.ChangeCar
            or UnlockFunctionType.StarterReward or UnlockFunctionType.MiniGame or UnlockFunctionType.PremiumReward => true,
        UnlockFunctionType.StarChest => !RemoteConfig.ActiveStarChest || IsFunctionUnlocked(type),
        UnlockFunctionType.PiggyPack => !RemoteConfig.ActiveSafe || IsFunctionUnlocked(type),
        UnlockFunctionType.UnlockRanking => !RemoteConfig.ActiveRanking || IsFunctionUnlocked(type),
        UnlockFunctionType.MatchThree => !RemoteConfig.MatchThreeEnabled || IsFunctionUnlocked(type),
        UnlockFunctionType.BrainOut => !RemoteConfig.ActiveBrainOut || IsFunctionUnlocked(type),
        UnlockFunctionType.ParkingJam => !RemoteConfig.ActiveParkingJam || !RemoteConfig.ParkingJamEnabled || IsFunctionUnlocked(type),
        UnlockFunctionType.DailyReward => IsFunctionUnlocked(type) || TimeHelper.DaysFromFirstOpen < 1,
        _ => IsFunctionUnlocked(type),
    };

    public static bool GarageUnlocked
    {
        get => IsFunctionUnlocked2(UnlockFunctionType.Garage);
        set => SetFunctionUnlocked(UnlockFunctionType.Garage, value);
    }

    public static bool GarageEnabled => GarageUnlocked;
}
