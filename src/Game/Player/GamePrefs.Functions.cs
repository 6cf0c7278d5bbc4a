namespace Nimbril;

/// <content>Which features of the game are open to the player.</content>
public static partial class GamePrefs
{
    public static bool IsFunctionUnlocked(UnlockFunctionType type) => UserData.IsFunctionUnlocked(type);
    public static void SetFunctionUnlocked(UnlockFunctionType type, bool unlocked = true) => UserData.SetFunctionUnlocked(type, unlocked);
    public static void RemoveFunctionUnlocked(UnlockFunctionType type) => SetFunctionUnlocked(type, false);

    /// <summary>
    /// Another question than <see cref="IsFunctionUnlocked"/>, not a later one: whether nothing is left to announce. That is so, too,
    /// for a feature that is switched off.
    /// </summary>
    public static bool IsFunctionUnlocked2(UnlockFunctionType type)
        => IsFunctionUnlocked(type) || Feature.Find(type) is { IsOn: false }
            || type is UnlockFunctionType.Non or UnlockFunctionType.LuckyWheel or UnlockFunctionType.UnlockCoin
                or UnlockFunctionType.FreeVideoCoin or UnlockFunctionType.SpecialOffer or UnlockFunctionType.NextCar
                or UnlockFunctionType.AddMoves or UnlockFunctionType.DoubleMana or UnlockFunctionType.ChangeCar
                or UnlockFunctionType.StarterReward or UnlockFunctionType.MiniGame or UnlockFunctionType.PremiumReward;

    public static bool GarageUnlocked
    {
        get => IsFunctionUnlocked2(UnlockFunctionType.Garage);
        set => SetFunctionUnlocked(UnlockFunctionType.Garage, value);
    }

    public static bool GarageEnabled => GarageUnlocked;
}
