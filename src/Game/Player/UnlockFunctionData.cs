namespace Nimbril;

/// <summary>A feature that is announced to the player when its level is passed.</summary>
public struct UnlockFunctionData
{
    public UnlockFunctionType unlockFunctionType;
    public int level;

    /// <summary>How many items come with it.</summary>
    public int numerReward;

    public TextID textTitleID;
    public TextID textFunctionNameID;
    public TextID textDescriptionID;

    /// <summary>The level that counts; the service outside decides it for some features.</summary>
    public readonly int Level => unlockFunctionType switch
    {
        UnlockFunctionType.PremiumReward => RemoteConfig.LevelUnlockPremiumReward,
        UnlockFunctionType.BrainOut => RemoteConfig.BrainOutUnlockLevel,
        UnlockFunctionType.ParkingJam => RemoteConfig.ParkingJamUnlockLevel,
        _ => level,
    };
}
