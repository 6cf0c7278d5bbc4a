using System;
using System.Linq;
using Engine;
using Pellwright;

namespace Nimbril;

/// <summary>Which shop or offer an object is, for the report of its visit.</summary>
public interface IGetShopType
{
    ShopType shopType { get; }
}

/// <summary>Times a visit of the shop or offer on which it stands. Whoever opens one says first where and why.</summary>
public sealed class ShopLogEvent : Component, IOpenPopup, IClosePopup, IShowPage, IHidePage, IShopLogEvent
{
    private static readonly PerGame<Visit> _visit = new(static () => new Visit());
    private static readonly PerGame<int> _logCount = new(static () => 1);

    private double? _startTime;

    /// <param name="location">Where the player is.</param>
    /// <param name="fromType">Why he goes to the shop.</param>
    /// <param name="extraValue">How much he has of what he lacks.</param>
    public static void SetData(ShopLocationType location, ShopFromType fromType, int extraValue = 0)
        => _visit.Value = new Visit(location, fromType, extraValue);

    /// <summary>The player goes to the shop's page of his own accord.</summary>
    public static void SetPlainVisit()
    {
        SetData(ShopLocationType.MainMenu, ShopFromType.Menu);
        PathTypeIDWrap.MenuShop();
    }

    public void SetData(ShopFromType fromType, int extraValue)
        => _visit.Value = _visit.Value with { FromType = fromType, Extra = extraValue };

    /// <summary>The first purchase of a visit counts.</summary>
    public static void SetBoughtType(TypeIAP typeIAP)
    {
        if (_visit.Value.Bought == TypeIAP.Non)
            _visit.Value = _visit.Value with { Bought = typeIAP };
    }

    public static void ResetData()
    {
        _visit.Value = new Visit();
        MainMenu.ShowOfferViaButton = true;
    }

    public void OnOpenPopup() => StartTracking();

    public void OnShowPage() => StartTracking();

    public void OnClosePopup(bool viaButton)
    {
        if (viaButton)
            OnLogEvent();
    }

    public void OnHidePage() => OnLogEvent();

    public void OnLogEvent()
    {
        if (!RemoteConfig.LogShopEngagement || _startTime is not { } startTime)
            return;
        _startTime = null;
        var (shopType, visit) = (GetComponent<IGetShopType>()?.shopType ?? ShopType.Non, _visit.Value);
        if (shopType != ShopType.Non && visit.FromType != ShopFromType.Non && visit.Location != ShopLocationType.Non)
        {
            var bonuses = IAPExtraHelper.PacksWithBonus.Count(IAPExtraHelper.IsPending);
            AnalyticsManager.LogShopEngagement2(visit.Location, visit.FromType, shopType, (int)Math.Round(Clock.RealTime - startTime),
                GamePrefs.SessionShowShop, _logCount.Value++, MainMenu.ShowOfferViaButton, visit.Bought,
                MainMenu.HasSupperOffer ? GamePrefs.SuperOffer : TypeIAP.Non,
                bonuses == 0 ? "0" : string.Join(',', Enumerable.Repeat(1, bonuses)),
                Configs.GetIndexWeekendGroup(GamePrefs.SumUserBuyToShowWeekend), visit.Extra);
        }
        ResetData();
    }

    private void StartTracking()
    {
        if (RemoteConfig.LogShopEngagement)
            _startTime ??= Clock.RealTime;
    }

    private sealed record Visit(
        ShopLocationType Location = ShopLocationType.Non, ShopFromType FromType = ShopFromType.Non,
        int Extra = 0, TypeIAP Bought = TypeIAP.Non);
}
