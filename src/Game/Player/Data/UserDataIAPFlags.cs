namespace Nimbril;

/// <summary>Bit numbers of purchases.</summary>
public enum UserDataIAPFlags
{
    BoughtBundle299 = 0,
    BuyCoinLimitedTime,
    BuySuperOffer,
    BoughtSuperOfferUnderLevel60,
    Subscribed,
}
