using System.Collections.Generic;
using System.Collections.Immutable;
using System.Linq;
using Engine;

namespace Nimbril;

/// <summary>Counts purchases by product. Who buys a pack of coins three times gets more in the next larger pack, once.</summary>
public static class IAPExtraHelper
{
    private const int PurchasesForBonus = 3;

    private static readonly PerGame<(string Text, List<IAPExtra> Extras)> _iapExtras = new(static () => ("", []));

    /// <summary>In the order of <see cref="Configs.CoinPackHasExtras"/>.</summary>
    public static ImmutableArray<TypeIAP> PacksWithBonus { get; } = [TypeIAP.coin_799, TypeIAP.coin_1499, TypeIAP.coin_2999];

    /// <summary>Read anew when the stored text is another: it may be the next player's, or come from the server.</summary>
    private static List<IAPExtra> Extras
    {
        get
        {
            if (_iapExtras.Value.Text != GamePrefs.ExtraBundle)
                _iapExtras.Value = (GamePrefs.ExtraBundle, IAPExtra.DeserializeAll(GamePrefs.ExtraBundle));
            return _iapExtras.Value.Extras;
        }
    }

    public static IAPExtra? GetExtra(TypeIAP typeIAP) => Extras.Find(extra => extra.typeIAP == typeIAP);

    /// <summary>Whether the product has earned a bonus that is still to be given. Asking uses nothing up.</summary>
    public static bool IsPending(TypeIAP typeIAP) => GetExtra(typeIAP) is { isExtra: true, isBuy: false };

    public static int GetBoughtCount(TypeIAP typeIAP) => GetExtra(typeIAP)?.buyCount ?? 0;

    public static void AddExtra(TypeIAP typeIAP)
    {
        var extra = GetExtra(typeIAP);
        if (extra is null)
            Extras.Add(extra = new IAPExtra { typeIAP = typeIAP });
        extra.buyCount++;
        extra.isExtra |= !extra.isBuy && extra.buyCount >= PurchasesForBonus;
        Save();
    }

    /// <summary>Uses up the bonus that the product has earned.</summary>
    public static bool CheckExtra(TypeIAP typeIAP)
    {
        if (GetExtra(typeIAP) is not { isExtra: true, isBuy: false } extra)
            return false;
        extra.isBuy = true;
        Save();
        return true;
    }

    /// <summary>Marks the pack as one with a bonus, if the next smaller one has earned that.</summary>
    public static bool CheckExtraBundle(TypeIAP pack)
    {
        if (!IsPending(GetSmallerPack(pack)))
            return false;
        Configs.CoinPackHasExtras[PacksWithBonus.IndexOf(pack)] = pack;
        return true;
    }

    /// <summary>Uses up the bonus that waits on a pack which was just bought.</summary>
    public static bool TakeBonus(TypeIAP pack)
    {
        if (!CheckExtra(GetSmallerPack(pack)))
            return false;
        Configs.CoinPackHasExtras[PacksWithBonus.IndexOf(pack)] = TypeIAP.NonOffer;
        return true;
    }

    public static void Save()
    {
        var extras = Extras;
        GamePrefs.ExtraBundle = extras.Count == 0 ? "" : $"[{string.Join(',', extras.Select(static extra => extra.Serialize()))}]";
        _iapExtras.Value = (GamePrefs.ExtraBundle, extras);
    }

    private static TypeIAP GetSmallerPack(TypeIAP pack) => pack switch
    {
        TypeIAP.coin_799 => TypeIAP.coin_399,
        TypeIAP.coin_1499 => TypeIAP.coin_799,
        TypeIAP.coin_2999 => TypeIAP.coin_1499,
        _ => TypeIAP.NonOffer,
    };
}
