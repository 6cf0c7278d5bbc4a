using System;
using Engine;

namespace Nimbril;

/// <summary>An item that runs its own purchase.</summary>
public interface IBuyProduct
{
    void BuyItem(Action<TypeIAP, bool>? onResult);
}

/// <summary>Buys the product of the <see cref="IItemShop"/> beside it.</summary>
public sealed class BuyProduct : Component, IBuyProduct
{
    public void BuyItem(Action<TypeIAP, bool>? onResult)
        => ProcessIAPSystem.Instance.BuyItem(GetComponent<IItemShop>()!.TypeIAP, onResult, showReward: true);
}

/// <summary>Lets its popup step aside while one of the items on it is bought.</summary>
public class PanelCoinBundle : Component
{
    public void BuyItem(GameObject item)
    {
        if (item.GetComponent<IBuyProduct>() is { } product)
            PanelHelper.StartClosePopup(gameObject, () => product.BuyItem(OnSucced));
    }

    protected virtual void OnSucced(TypeIAP typeIAP, bool isSucced) => PanelHelper.StartOpenPopup(gameObject, null);
}
