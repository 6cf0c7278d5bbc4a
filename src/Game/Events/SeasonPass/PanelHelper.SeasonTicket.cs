using System.Collections.Generic;
using Nimbril;
using Pellwright;

/// <summary>Offers the silver or the golden ticket of the season, with what it brings.</summary>
public interface IBuyTicketSeason : IPopup
{
    /// <param name="result">Called after a purchase.</param>
    void OnShow(List<ItemData> reward, TypeIAP typeIAP, bool silver, Callback? result, Callback? onClose);
}

/// <content>The tickets of the season pass.</content>
public static partial class PanelHelper
{
    public static void ShowBuyTicketSeason(List<ItemData> rewards, TypeIAP typeIAP, bool silver, Callback? onBought, Callback? onClose)
        => GetInstanceOr<IBuyTicketSeason>(onClose)?.OnShow(rewards, typeIAP, silver, onBought, onClose);
}
