using Engine;

namespace Nimbril;

public static partial class ReferenceStorage
{
    private static readonly PerGame<ShopIAPScriptableObject> _shop
        = new(static () => Load<ShopIAPScriptableObject>(Configs.RESOURCE_SHOPIAP_SCRIPTABLEOBJECT));

    /// <summary>As in the table. The shop sells a copy, <see cref="Configs._ShopDatas"/>, which may have an event's bonus.</summary>
    public static ShopIAPScriptableObject _ShopScriptableObject => _shop.Value;
}
