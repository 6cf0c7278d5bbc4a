using System.Collections.Generic;
using Engine;
using Nimbril;

/// <summary>What the player may take along into the level. The choice is kept by <see cref="MainGame.SetBeginItem"/>.</summary>
public sealed class BeginBoosters : Component
{
    private readonly List<IItemBeginBooster> _itemList = [];

    public void Build(GameObject row)
    {
        row.RectChild("Label").Sized(480, 38).Anchored(Anchor.Top).Text(TextID.SelectBoosters, 28, PopupBuilding.Ink);
        foreach (var type in (BeginItemType[])[BeginItemType.NextCar, BeginItemType.AddMove, BeginItemType.DoubleMana])
        {
            var item = row.RectChild($"{type}").Sized(112, 108).Anchored(Anchor.Bottom, ((int)type - 1) * 146, 0)
                .AddComponent<ItemBeginBooster>();
            item.Build();
            _itemList.Add(item);
        }
    }

    public void ResetSelectdItems()
    {
        foreach (var item in _itemList)
            item.IsSelected = false;
    }

    protected override void OnStarted()
    {
        _itemList[0].SetData(BeginItemType.NextCar, BuyItemData.NextCar, GamePrefs.NextCarUnlocked, GamePrefs.NextCars)
            .AddEvent(EventID.NextCarChanged, Buy);
        _itemList[1].SetData(BeginItemType.AddMove, BuyItemData.AddMove, GamePrefs.AddMoveUnlocked, GamePrefs.AddMoves)
            .AddEvent(EventID.AddMovesChanged, Buy);
        _itemList[2].SetData(BeginItemType.DoubleMana, BuyItemData.DoubleMana, GamePrefs.DoubleManaUnlocked, GamePrefs.DoubleManas)
            .AddEvent(EventID.DoubleManaChanged, Buy);
        ResetSelectdItems();
    }

    private void Buy(BuyItemData offer) => PanelHelper.StartClosePopup(gameObject, () =>
    {
        PathTypeIDWrap.MenuBuyBeginBooster();
        if (MainGame.Active || Context.LevelType is LevelType.Rush or LevelType.Adventure)
            PanelHelper.ShowPopupBuyItemByCoin(offer, OnBought, Reopen, OnShowShopInChallenge);
        else
            PanelHelper.ShowPopupBuyItemByCoinMenu(offer, OnBought, Reopen, Leave);
    });

    private static void OnShowShopInChallenge() => ShopLogEvent.SetData(ShopLocationType.Challenge, ShopFromType.BuyBeginBooster);

    private void OnBought(ItemData item)
    {
        AnalyticsManager.LogBuyBeginBooster(item);
        Reopen();
    }

    /// <summary>For the shop's page.</summary>
    private void Leave() => GetComponent<BasePopup>()!.ClosePopup(playAnimation: false);

    private void Reopen() => PanelHelper.StartOpenPopup(gameObject, null);
}
