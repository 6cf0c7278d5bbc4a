/*
 * Offers the ranking as an unlockable feature, one level below the remote unlock level, behind a
 * remote switch.
 */
namespace Nimbril;

internal sealed class RankingFeature : Feature
{
    public override UnlockFunctionData Data
        => new(UnlockFunctionType.UnlockRanking, RemoteConfig.LevelUnlockRanking - 1, TextID.Title_Ranking, TextID.Ranking_Desc);

    public override bool IsOn => RemoteConfig.ActiveRanking;

    public override string Icon => "podium";
}
