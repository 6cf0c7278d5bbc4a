using Engine;

namespace Nimbril;

internal sealed class UnlockTableCheck : ConfigCheck
{
    /// <summary>With fewer levels than this the game is not whole yet, and features may open beyond its end.</summary>
    private const int FullLevelCount = 300;

    public override void Run()
    {
        ReadRemoteValues();
        var table = LevelUnlockFunctionScriptableObject.Instance!;
        foreach (var feature in Feature.All)
        {
            Expect($"{feature.GetType().Name}: the drawing icon-{feature.Icon}",
                UIFactory.GetUnlockIcon(feature.Data.unlockFunctionType) is not null);
            ExpectInReach(feature.GetType().Name, table.GetUnlockFunctionData(feature.Data.unlockFunctionType).Level + 1, feature.IsOn);
        }

        ExpectInReach("remote.json: the membership", RemoteConfig.LevelUnlockMembership);
        ExpectInReach("remote.json: the weekend offer", RemoteConfig.LevelUnlockWeekend);
        ExpectInReach("remote.json: the Black Friday offer", RemoteConfig.BlackFridayUnlockLevel);
        ExpectInReach("remote.json: removing the ads", RemoteConfig.LevelUnlockNoAds, RemoteConfig.NoAdsEnabled);
        ExpectInReach("remote.json: the season", RemoteConfig.LevelUnlockSeason, RemoteConfig.SeasonEnabled);
        ExpectInReach("remote.json: the tournament", RemoteConfig.TournamentUnlockLevel, RemoteConfig.TournamentEnabled);
        ExpectInReach("remote.json: roll and win", RemoteConfig.LevelUnlockRollAndWin, RemoteConfig.RollAndWinEnabled);
        ExpectInReach("remote.json: the decoration", RemoteConfig.LevelUnlockDecoSimulation, RemoteConfig.DecoSimulationEnabled);
    }

    /// <summary>They come some frames after they are asked for. A broken file is named in the log.</summary>
    private static void ReadRemoteValues()
    {
        RemoteConfig.Init(continueOnMainThread: true, callback: null);
        ((HeadlessHost)Game.Current.Host).Run(Game.Current, seconds: 0.1);
    }

    private static void ExpectInReach(string feature, int level, bool isOn = true)
        => Expect($"{feature} must open at a level that the game has, not at {level}",
            !isOn || Configs.MAX_LEVEL < FullLevelCount || level <= Configs.MAX_LEVEL);
}
