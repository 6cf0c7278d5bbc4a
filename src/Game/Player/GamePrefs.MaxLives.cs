namespace Nimbril;

/// <content>How many lives fit, and what raises that.</content>
public static partial class GamePrefs
{
    public const int ExtraLivesOfOffer = 3;

    public static int MaxLives => Configs.MaxLives + ExtraMaxLives;

    public static int ExtraMaxLives
        => _ExtraMaxLivesSubscription + _ExtraMaxLivesTournament + _ExtraMaxLiveSeason + _ExtraMaxLivesRollAndWin
            + _ExtraMaxLivesDecoSimulation;

    private static int _ExtraMaxLivesSubscription => Subscribed ? RemoteConfig.SubscriptionExtraMaxLive : 0;

    private static int _ExtraMaxLivesTournament
        => DuringTournament ? RemoteConfig.TournamentExtraMaxlive * Count(BoughtTournamentOffer, BoughtTournamentOffer2) : 0;

    private static int _ExtraMaxLiveSeason
        => !DuringSeason ? 0
            : (BoughtSeasonGold ? SeasonConfigsAssetBundle.GoldenPassMaxLives : 0)
                + (BoughtSeasonSilver ? SeasonConfigsAssetBundle.SilverPassMaxLives : 0);

    private static int _ExtraMaxLivesRollAndWin
        => DuringRollAndWin ? ExtraLivesOfOffer * Count(BoughtRollAndWinOffer1, BoughtRollAndWinOffer2) : 0;

    private static int _ExtraMaxLivesDecoSimulation
        => DuringDecoSimulation ? ExtraLivesOfOffer * Count(BoughtDecoSimulationOffer1, BoughtDecoSimulationOffer2) : 0;

    private static int Count(bool first, bool second) => first.ToInt() + second.ToInt();
}
