namespace Nimbril;

/// <summary>Groups of products in the shop.</summary>
public enum BundlePack
{
    Coin = 0,
    Bundle,
    SuperBundle,
    RetryBundle,
    BlackFriday,
    Welcome,
    Xmas,
    CoinBundle,
    Weekend,
    Price,
    SuperPass,
    Limit,
}
