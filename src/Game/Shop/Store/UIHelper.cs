using Engine;

namespace Nimbril;

public static class UIHelper
{
    /// <summary>Writes the store's price. False, and the text stays, while the store has none; no product at all needs none.</summary>
    public static bool LoadLocalPrice(TypeIAP typeIAP, GameObject? text)
    {
        var isFound = IAPController.Instance.TryGetLocalPrice(typeIAP, out var price);
        if (price is not null)
            PanelHelper.SetText(text, price);
        return isFound;
    }
}
