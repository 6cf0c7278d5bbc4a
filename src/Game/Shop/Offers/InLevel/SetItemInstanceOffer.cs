using System;
using System.Numerics;
using Engine;
using Nimbril.Actions;
using Pellwright;

namespace Nimbril;

/// <summary>The card with the running offer, on a popup that has room for it.</summary>
public interface ISetItemInstanceOffer
{
    /// <summary>It slides in when the popup has opened.</summary>
    void ShowOffer();

    /// <summary>Calls back when it has slid away, or at once when it isn't out.</summary>
    void HideOffer(Callback? callback);
}

/// <summary>Hangs the card below a popup that takes coins. To make room the popup moves up, and its warden leaves.</summary>
public sealed class SetItemInstanceOffer : Component, ISetItemInstanceOffer, IOpenPopup, IOpenComplete
{
    private const float StartY = -800;
    private const float EndY = 0;
    private const float Duration = 0.35f;

    private GameObject _place = null!;
    private GameObject _itemOffer = null!;
    private OfferCountdown _cooldown = null!;
    private Action _setPath = null!;
    private float _lift;
    private bool _showOffer;
    private bool _showing;
    private bool _hasRoom;

    private BaseUseCoin Host => GetComponent<BaseUseCoin>()!;

    /// <param name="panel">Of a <see cref="BaseUseCoin"/>.</param>
    /// <param name="setPath">Names the way to the purchase, for its report.</param>
    /// <param name="lift">How far the popup moves up.</param>
    /// <param name="gap">Between the sheet and the card.</param>
    public static void AddTo(GameObject panel, Action setPath, float lift, float gap = 30)
    {
        var offer = panel.Popup().AddComponent<SetItemInstanceOffer>();
        var place = offer._place = panel.GetChild(PopupBuilding.SheetName, includeInactive: true)!.RectChild("OfferPlace").Hidden()
            .Sized(ShopBuilding.Width, ShopBuilding.BundleHeight).Anchored(Anchor.Bottom, 0, -ShopBuilding.BundleHeight - gap);
        offer._itemOffer = place.RectChild("InstanceOffer", static item => item.Bundle("card-purple", "offer-flash")).Hidden();
        offer._cooldown = offer._itemOffer.TimeLeft();
        offer._cooldown.gameObject.Anchored(Anchor.TopRight, -50, 32);
        (offer._setPath, offer._lift) = (setPath, lift);
    }

    public void ShowOffer()
    {
        PutAway();
        MakeRoom(true);
        _showOffer = true;
    }

    /// <summary>The popup also comes here when it returns from a purchase or the shop.</summary>
    public void OnOpenPopup()
    {
        if (!_showOffer && !(_showing && GamePrefs.HasInstanceOffer()))
            PutAway();
    }

    protected override void OnStarted() => Messenger.AddListener<TypeIAP>(EventID.BoughtLate, OnBoughtLate);

    protected override void OnRemoved() => Messenger.RemoveListener<TypeIAP>(EventID.BoughtLate, OnBoughtLate);

    private void OnBoughtLate(TypeIAP typeIAP)
    {
        if (_showing && !GamePrefs.HasInstanceOffer())
            PutAway();
    }

    public void OnOpenComplete()
    {
        if (!_showOffer)
            return;
        (_showing, _showOffer) = (true, false);
        _itemOffer.SetActive(true);
        _cooldown.CountTo(GamePrefs.InstanceOfferEndTime);
        _itemOffer.GetComponent<IItemShop>()!.SetData(GamePrefs.InstanceOfferType, OnBuyItem);
        Slide(EndY, null);
    }

    public void HideOffer(Callback? callback)
    {
        if (_showing)
            Slide(StartY, callback);
        else
            callback?.Invoke();
        _showing = false;
    }

    private void Slide(float y, Callback? callback)
    {
        _itemOffer.StopAllActions();
        var move = AnchoredMove.Create(_itemOffer.Rect!, new Vector2(0, y), Duration, Easers.QuadOut);
        _itemOffer.PlayAction(callback is null ? move : Sequence.Create(move, CallFunc.Create(callback)));
    }

    private void PutAway()
    {
        _showing = false;
        _itemOffer.StopAllActions();
        _itemOffer.Hidden().Rect!.AnchoredPosition = new Vector2(0, StartY);
        MakeRoom(false);
    }

    private void MakeRoom(bool hasRoom)
    {
        if (_hasRoom == hasRoom)
            return;
        _hasRoom = hasRoom;
        _place.SetActive(hasRoom);
        gameObject.Rect!.AnchoredPosition += new Vector2(0, hasRoom ? _lift : -_lift);
        GetComponent<IPositionCacher>()?.TransformPosition?.gameObject.SetActive(!hasRoom);
    }

    private void OnBuyItem(GameObject item, TypeIAP typeIAP)
    {
        _setPath();
        Host.BuyAside(typeIAP, showReward: true, onBought: static comeBack => comeBack());
    }
}
