using System.Collections.Generic;
using System.Linq;
using Engine;

namespace Nimbril;

/// <summary>Counts purchases by product. Who buys a pack of coins three times gets more in the next larger pack, once.</summary>
public static class IAPExtraHelper
{
    private const int PurchasesForBonus = 3;

    private static readonly PerGame<List<IAPExtra>> _iapExtras = new(static () => IAPExtra.DeserializeAll(GamePrefs.ExtraBundle));

    public static int GetBoughtCount(TypeIAP typeIAP) => Find(typeIAP)?.buyCount ?? 0;

    public static void AddExtra(TypeIAP typeIAP)
    {
        var extra = Find(typeIAP);
        if (extra is null)
            _iapExtras.Value.Add(extra = new IAPExtra { typeIAP = typeIAP });
        extra.buyCount++;
        extra.isExtra |= !extra.isBuy && extra.buyCount >= PurchasesForBonus;
        Save();
    }

    /// <summary>Uses up the bonus that the product has earned.</summary>
    public static bool CheckExtra(TypeIAP typeIAP)
    {
        if (Find(typeIAP) is not { isExtra: true, isBuy: false } extra)
            return false;
        extra.isBuy = true;
        Save();
        return true;
    }

    public static void Save()
        => GamePrefs.ExtraBundle = _iapExtras.Value.Count == 0
            ? ""
            : $"[{string.Join(',', _iapExtras.Value.Select(extra => extra.Serialize()))}]";

    private static IAPExtra? Find(TypeIAP typeIAP) => _iapExtras.Value.Find(extra => extra.typeIAP == typeIAP);
}
