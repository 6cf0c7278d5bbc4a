namespace Nimbril;

/// <content>Gift codes, and gifts for coming back and for playing on.</content>
public static partial class GamePrefs
{
    /// <summary>A code that the game offers to the player.</summary>
    public static string FreeGiftCode { get => GameData.FreeGiftCode; set => GameData.FreeGiftCode = value; }

    public static bool ClaimedGiftCode(string giftCode) => UserData.ClaimedGiftCode(giftCode);
    public static void AddClaimedGiftCode(string giftCode) => UserData.AddClaimedGiftCode(giftCode);

    public static int WelcomeBackCount { get => UserData.WelcomeBackCount; set => UserData.WelcomeBackCount = value; }

    public static bool CanGetWelcomeBack() => RemoteConfig.MaxWelcomeBack < 0 || WelcomeBackCount < RemoteConfig.MaxWelcomeBack;

    public static bool IsClaimWelcomeLevelReward(int index) => UserData.ClaimedWelcomeLevelRewards(index);
    public static void SetClaimedWelcomeLevelReward(int index, bool isClaimed) => UserData.SetClaimedWelcomeLevelRewards(index, isClaimed);
}
