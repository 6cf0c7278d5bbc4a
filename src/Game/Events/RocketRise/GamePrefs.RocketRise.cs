namespace Nimbril;

/// <content>The rocket rise.</content>
public static partial class GamePrefs
{
    public static RocketRiseSaveData RocketRiseSaveData => UserData.RocketRiseSaveData;

    public static int RocketRisePoints { get => RocketRiseSaveData.CurrentPoints; set => RocketRiseSaveData.SetPoints(value); }

    public static bool DuringRocketRise => RocketRiseSaveData.IsRunning;
}
