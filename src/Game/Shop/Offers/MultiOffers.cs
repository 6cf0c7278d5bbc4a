using System.Collections.Immutable;
using Engine;

namespace Nimbril;

/// <summary>
/// A popup that sells a few products, one in each of its slots. During a purchase it is only hidden, so whoever opened it
/// goes on waiting. It reads its products anew whenever it appears.
/// </summary>
public abstract class MultiOffers : BasePopupHasTitle, IPopupOffer
{
    /// <summary>The slots; each has an <see cref="IItemShop"/>.</summary>
    protected GameObject[] Items { get; set; } = [];

    /// <summary>Blank for a popup that has a <see cref="Title"/> instead.</summary>
    protected virtual TextID TitleID => TextID.Blank_Text;

    protected virtual string Title => "";

    protected override AudioClip? OpenPopupSound => SoundFactory.ShowPopupCommon;

    protected abstract ImmutableArray<TypeIAP> GetPacks();

    public virtual void OnShow(Callback? onClose)
    {
        if (GetPacks() is [var first, ..])
            EventAnalyticConfigs.LogEventShowOffer(first);
        OpenPopup(onClose);
    }

    public override void Exhibit()
    {
        GamePrefs.InitForExhibit();
        OpenPopup();
    }

    public override void OnOpenPopup()
    {
        SetItemDatas();
        SetTextTitle();
    }

    protected override void OnStarted() => Messenger.AddListener<TypeIAP>(EventID.BoughtLate, OnBoughtLate);

    protected override void OnRemoved() => Messenger.RemoveListener<TypeIAP>(EventID.BoughtLate, OnBoughtLate);

    /// <summary>After a time-out it is on show again, and must not go on selling what has been paid since.</summary>
    protected virtual void OnBoughtLate(TypeIAP typeIAP)
    {
        if (IsOpen)
            OnOpenPopup();
    }

    protected void SetTextTitle()
    {
        if (TitleID == TextID.Blank_Text)
            SetTitle(Title);
        else
            SetTitle(TitleID);
    }

    /// <summary>Spare slots repeat the last product; a product that the table lacks hides its slot.</summary>
    protected virtual void SetItemDatas()
    {
        var packs = GetPacks();
        for (var i = 0; i < Items.Length; i++)
        {
            var data = default(ShopIAPData);
            Items[i].SetActive(packs.Length > 0 && Configs.TryGetIAPData(packs[int.Min(i, packs.Length - 1)], out data));
            if (Items[i].ActiveSelf)
                SetItemData(data, i);
        }
    }

    protected virtual void SetItemData(ShopIAPData data, int indexData) => SetItemData(Items[int.Min(indexData, Items.Length - 1)], data);

    protected virtual void SetItemData(GameObject itemObject, ShopIAPData data)
        => itemObject.GetComponent<IItemShop>()!.SetData(data, OnBuyItem);

    protected virtual void OnBuyItem(GameObject itemObject, TypeIAP typeIAP)
        => Buy(typeIAP, showReward: true, isSucced => Report(itemObject, typeIAP, isSucced));

    /// <summary>After a success the popup stays hidden: the rest is up to <paramref name="onSuccess"/>.</summary>
    protected virtual void OnBuyItem(TypeIAP typeIAP, bool showReward, Callback? onSuccess) => Buy(typeIAP, showReward, isSucced =>
    {
        if (isSucced)
            onSuccess?.Invoke();
        else
            OnSucced(typeIAP, isSucced: false);
    });

    protected void Buy(TypeIAP typeIAP, bool showReward, Callback<bool> onResult)
    {
        // A second tap while it leaves would buy twice.
        if (IsOpen)
            PlayCloseAnimationCallback(() => ProcessIAPSystem.Instance.BuyItem(typeIAP, (_, isSucced) => onResult(isSucced), showReward));
    }

    protected void Report(GameObject itemObject, TypeIAP typeIAP, bool isSucced)
    {
        OnSucced(typeIAP, isSucced);
        itemObject.GetComponent<IBuyResult>()?.OnBuyResult(typeIAP, isSucced);
    }

    protected virtual void OnSucced(TypeIAP typeIAP, bool isSucced)
    {
        PlayOpenAnimation();
        if (isSucced)
            LogEvent(typeIAP);
    }

    protected static void LogEvent(TypeIAP typeIAP) => EventAnalyticConfigs.LogEventBuyOffer(typeIAP);
}

/// <summary>An offer of one product, which is over once that is bought.</summary>
public abstract class SingleOffer : MultiOffers
{
    protected abstract TypeIAP Product { get; }

    protected override TextID TitleID => Configs.GetPackTitle(Product);

    protected sealed override ImmutableArray<TypeIAP> GetPacks() => [Product];

    protected override void OnBoughtLate(TypeIAP typeIAP)
    {
        if (IsOpen && Items[0].GetComponent<IItemShop>()!.TypeIAP == typeIAP)
            ClosePopup();
    }

    protected override void OnSucced(TypeIAP typeIAP, bool isSucced)
    {
        if (!isSucced)
        {
            PlayOpenAnimation();
            return;
        }
        LogEvent(typeIAP);
        PanelHelper.LogShopEvent(gameObject);
        ClosePopup(playAnimation: false);
    }
}
