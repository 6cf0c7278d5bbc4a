using System;

namespace Nimbril;

/// <content>The names of products, and which one follows which.</content>
public static partial class Configs
{
    private const string _prefixIAP = "brinvel_rovak_bundle_";
    private const string _prefixIAP1 = "brinvel_rovak_";
    private const string _prefixIAP2 = "brinvel_";
    private const string _prefixIAP3 = "brinvel_bundle_";
    private const string _prefixIAP4 = "corvel_";

    /// <summary>The product's name in the store.</summary>
    public static string GetClassicTypeIAP(TypeIAP t) => t switch
    {
        TypeIAP.retry_399 => _prefixIAP,
        >= TypeIAP.coin_299 and <= TypeIAP.xmas_1999 or >= TypeIAP.coin_1999 and <= TypeIAP.coin_9999 => _prefixIAP1,
        >= TypeIAP.weekend_499 and <= TypeIAP.weekend_1999 or >= TypeIAP.weekend_1_999 and <= TypeIAP.weekend_3_19999 => _prefixIAP3,
        >= TypeIAP.bundle_14999 and <= TypeIAP.bundle_39999 => _prefixIAP4,
        _ => _prefixIAP2,
    } + t;

    public static string TrimTypeIAP(string text) => text;

    public static TextID GetPackTitle(TypeIAP t)
        => t == TypeIAP.retry_399 && !RemoteConfig.ShopTestEnabled ? TextID.Text_Price
            : Enum.TryParse<TextID>(t.ToString(), out var title) ? title : TextID.Blank_Text;

    public static bool IsOnetimePack(TypeIAP t) => t is >= TypeIAP.bundle_299 and <= TypeIAP.bundle_999;

    public static bool IsCoinPack(TypeIAP t)
        => t is TypeIAP.coin_299 or TypeIAP.coin_399 or TypeIAP.coin_799 or TypeIAP.coin_1499 or TypeIAP.coin_2999
            or TypeIAP.coin_1999 or TypeIAP.coin_3999 or TypeIAP.coin_7999 or TypeIAP.coin_9999
            or TypeIAP.bundle_coin_399 or TypeIAP.bundle_coin_699 or TypeIAP.bundle_coin_899 or TypeIAP.limited_coin_2999;

    public static TypeIAP GetNextOnetimeOffers(TypeIAP t) => t switch
    {
        TypeIAP.bundle_299 or TypeIAP.bundle_399 => TypeIAP.bundle_499,
        TypeIAP.bundle_499 => TypeIAP.bundle_799,
        TypeIAP.bundle_799 or TypeIAP.bundle_999 or TypeIAP.bundle_1999 => TypeIAP.bundle_999,
        _ => TypeIAP.NonOffer,
    };

    /// <summary>The pack of coins that costs the same.</summary>
    public static TypeIAP GetBundleCoinCompare(TypeIAP specialBundle) => specialBundle switch
    {
        TypeIAP.bundle_2999 => TypeIAP.coin_2999,
        TypeIAP.bundle_3999 => TypeIAP.coin_3999,
        TypeIAP.bundle_7999 => TypeIAP.coin_7999,
        TypeIAP.bundle_9999 => TypeIAP.coin_9999,
        _ => TypeIAP.coin_799,
    };
}
