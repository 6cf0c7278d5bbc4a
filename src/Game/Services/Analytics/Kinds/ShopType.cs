namespace Nimbril;

/// <summary>The shop or offer that the player saw.</summary>
public enum ShopType
{
    Non = -1,
    Shop,
    Onetime,
    TwoOffer,
    Weekend,
    Membership,
    BlackFriday,
    Season,
    Retry,
    Subscription,
    Instance,
    DecoSimulationOffer,
    RollnWinOffer,
    TournamentOffer,
    RemoveAds,
}
