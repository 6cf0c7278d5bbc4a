namespace Nimbril;

/// <content>The lucky cards: picks, and how likely each card is. Free picks and paid ones have their own weights.</content>
public static partial class GamePrefs
{
    public static int LuckyCardFreePickCount { get => UserData.LuckyCardFreeCount; set => UserData.LuckyCardFreeCount = value; }
    public static int LuckyCardPaidPickCount { get => UserData.LuckyCardPaidCount; set => UserData.LuckyCardPaidCount = value; }

    /// <summary>The first free pick was made.</summary>
    public static bool FirstDrawLuckyCard
    {
        get => UserData.IsOn(UserDataFlags.LuckyCardFirstFreePick);
        set => UserData.SetOn(UserDataFlags.LuckyCardFirstFreePick, value);
    }

    public static bool ClaimedULiveLuckyCard
    {
        get => UserData.IsOn(UserDataFlags.LuckyCardClaimedULive);
        set => UserData.SetOn(UserDataFlags.LuckyCardClaimedULive, value);
    }

    /// <summary>The stored array: change it only through <see cref="SetLuckyCardRatio"/>.</summary>
    public static int[] GetLuckyCardRatios(bool isFree) => GetCardWeights(isFree).Values ?? [];

    public static int GetLuckyCardRatio(int index, bool isFree) => GetCardWeights(isFree).GetValue(index);
    public static void SetLuckyCardRatio(int index, int ratio, bool isFree) => GetCardWeights(isFree).SetValue(index, ratio);

    public static void AddLuckyCardRatio(int index, int ratioBonus, bool isFree)
        => SetLuckyCardRatio(index, GetLuckyCardRatio(index, isFree) + ratioBonus, isFree);

    private static LatestIntArrayController2 GetCardWeights(bool isFree)
        => isFree ? UserData.LuckyCardFreeRatiosController : UserData.LuckyCardRatiosController;
}
