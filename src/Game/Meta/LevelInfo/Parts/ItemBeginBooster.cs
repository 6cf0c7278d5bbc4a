using Engine;
using Nimbril;

public interface IItemBeginBooster
{
    bool IsSelected { get; set; }

    IItemBeginBooster SetData(BeginItemType beginItemType, BuyItemData buyItemData, bool isUnlock, int numberItem);

    /// <param name="eventID">Tells the new stock.</param>
    /// <param name="onBuyItem">Called when the player taps it and has none.</param>
    void AddEvent(EventID eventID, Callback<BuyItemData> onBuyItem);
}

/// <summary>One thing to take along: locked, to be bought, in stock or chosen.</summary>
public sealed class ItemBeginBooster : Component, IItemBeginBooster
{
    private Image _plate = null!;
    private Image _imageBooster = null!;
    private GameObject _selectedObject = null!;
    private GameObject _numberObject = null!;
    private GameObject _textNumber = null!;
    private Callback<BuyItemData>? _onBuyItem;
    private BeginItemType _itemType = BeginItemType.Non;
    private BuyItemData _buyItemData;
    private EventID _stockChanged;
    private int _numberItem;
    private bool _isUnlocked;

    public bool IsSelected
    {
        get;
        set
        {
            field = value;
            MainGame.SetBeginItem(_itemType, value);
            Show();
        }
    }

    public void Build()
    {
        _plate = gameObject.Image("ui/button-blue").Pressable(Select).GetComponent<Image>()!;
        _imageBooster = gameObject.RectChild("Icon").Image(Color.White).Sized(78, 78).Anchored(Anchor.Center, 0, 6).GetComponent<Image>()!;
        _selectedObject = AddBadge("Selected", "ui/badge-tick");
        _numberObject = AddBadge("Stock", "ui/badge");
        _textNumber = _numberObject.RectChild("Number").Stretched(bottom: 2).Text("", 24, UIFactory.GetTextMeshMaterial(ColorType.Red));

        GameObject AddBadge(string name, string drawing)
            => gameObject.RectChild(name).Image(drawing).Sized(46, 46).Anchored(Anchor.TopRight, 14, 10);
    }

    public IItemBeginBooster SetData(BeginItemType beginItemType, BuyItemData buyItemData, bool isUnlock, int numberItem)
    {
        (_itemType, _buyItemData, _isUnlocked) = (beginItemType, buyItemData, isUnlock);
        _imageBooster.Sprite = UIFactory.GetSpriteItemRewards(buyItemData.itemData.itemType);
        _imageBooster.Material = isUnlock ? null : UIFactory.DisabledMaterial;
        SetNumber(numberItem);
        return this;
    }

    public void AddEvent(EventID eventID, Callback<BuyItemData> onBuyItem)
    {
        (_stockChanged, _onBuyItem) = (eventID, onBuyItem);
        Messenger.AddListener<int>(eventID, SetNumber);
    }

    protected override void OnRemoved() => Messenger.RemoveListener<int>(_stockChanged, SetNumber);

    public void Select()
    {
        if (!_isUnlocked)
            PanelHelper.ShowUnlockAtLevel(LevelUnlockFunctionScriptableObject.GetLevelUnlockBeginItem(_itemType));
        else if (_numberItem > 0)
            IsSelected = !IsSelected;
        else
            _onBuyItem?.Invoke(_buyItemData);
    }

    private void SetNumber(int numberItem)
    {
        _numberItem = numberItem;
        Show();
    }

    private void Show()
    {
        var isInStock = _isUnlocked && _numberItem > 0;
        _plate.Sprite = UIFactory.GetRectButton(!_isUnlocked ? ColorType.Gray : IsSelected ? ColorType.Green : ColorType.Blue);
        _selectedObject.SetActive(IsSelected);
        _numberObject.SetActive(!IsSelected);
        var badge = isInStock ? "ui/badge" : _isUnlocked ? "ui/badge-plus" : "icons/icon-lock";
        Pellwright.Helper.SetSprite(_numberObject, Resources.Load<Sprite>(badge));
        _textNumber.SetActive(isInStock);
        PanelHelper.SetText(_textNumber, _numberItem);
    }
}
