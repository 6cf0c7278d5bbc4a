using Engine;
using Pellwright;

namespace Nimbril;

public interface ISetPrice
{
    /// <summary>An old price of 0 is none.</summary>
    void SetPrice(float price, float oldPrice, string? format = null);

    void SetPrice(string price, string? oldPrice, string? format = null);

    void SetOldPriceColor(ColorType text, Color line);

    /// <summary>The store's prices or, until it has both, the table's, lest they be in two currencies.</summary>
    void ShowPrice(TypeIAP product)
    {
        var (store, oldProduct) = (IAPController.Instance, Configs.GetTypeIAPOldPrice(product));
        if (store.TryGetLocalPrice(product, out var price) && store.TryGetLocalPrice(oldProduct, out var oldPrice))
            SetPrice(price!, oldPrice);
        else
            SetPrice(Configs.GetPriceIAP(product), Configs.GetPriceIAP(oldProduct));
    }
}

public interface ISetPriceWithLabel
{
    void SetPrice(TextID label, string? price);

    void SetPrice(string? price);
}

public interface IOldPrice : ISetActive
{
    GameObject Text { get; }

    void Show(string price);

    void SetColor(ColorType text, Color line);
}

/// <summary>A price, and above it the one that is struck out.</summary>
public sealed class SetItemPrice : Component, ISetPrice
{
    private IOldPrice? _oldPrice;

    public GameObject TextPrice { get; set; } = null!;

    private IOldPrice OldPrice => _oldPrice ??= ItemOldPrice.Create(TextPrice.transform.Parent!.gameObject);

    public void SetPrice(float price, float oldPrice, string? format = null)
        => SetPrice(string.Format(format ?? Configs.FORMAT_PRICE, price), oldPrice > 0 ? PanelHelper.ToPrice(oldPrice) : null);

    public void SetPrice(string price, string? oldPrice, string? format = null)
    {
        PanelHelper.SetText(TextPrice, format is null ? price : string.Format(format, price));
        if (string.IsNullOrEmpty(oldPrice))
            _oldPrice?.SetActive(false);
        else
            OldPrice.Show(oldPrice);
    }

    public void SetOldPriceColor(ColorType text, Color line) => OldPrice.SetColor(text, line);
}

/// <summary>A price with a line through it.</summary>
public sealed class ItemOldPrice : SetActivableObject, IOldPrice
{
    private const float RoomOnButton = 20;

    private HorizontalLayout? _face;
    private Image _lineImage = null!;

    public GameObject Text { get; private set; } = null!;

    /// <summary>Hidden, above the parent's upper edge. On the face of a button it is smaller, and the price makes room for it.</summary>
    public static ItemOldPrice Create(GameObject parent)
    {
        var face = parent.GetComponent<HorizontalLayout>();
        var (height, scale) = face is null ? (36, 1) : (3, 0.8f);
        var place = parent.RectChild("OldPrice").Sized(130, 32).Anchored(Anchor.Top, 0, height).Scaled(scale).Hidden()
            .With<LayoutElement>(static element => element.IgnoresLayout = true);
        var price = place.AddComponent<ItemOldPrice>();
        price._face = face;
        price.Text = place.RectChild("Text").Stretched().Number(26, ColorType.Non);
        price._lineImage = place.RectChild("Line").Image(Color.Parse("#f4473f")).Sized(96, 4).Turned(8).GetComponent<Image>()!;
        return price;
    }

    protected override void OnEnabled() => MakeRoom(RoomOnButton);

    protected override void OnDisabled() => MakeRoom(0);

    private void MakeRoom(float height) => _face?.Padding = _face.Padding with { Top = height };

    public void Show(string price)
    {
        PanelHelper.SetText(Text, price);
        SetActive(true);
    }

    public void SetColor(ColorType text, Color line)
    {
        PanelHelper.SetColor(Text, text);
        _lineImage.Color = line;
    }
}

public sealed class SetItemPriceWithLabel : Component, ISetPriceWithLabel
{
    public GameObject TextPrice { get; set; } = null!;

    public GameObject TextLabel { get; set; } = null!;

    public void SetPrice(TextID label, string? price)
    {
        PanelHelper.SetText(TextLabel, label);
        SetPrice(price);
    }

    public void SetPrice(string? price)
    {
        TextPrice.SetActive(!string.IsNullOrEmpty(price));
        if (TextPrice.ActiveSelf)
            PanelHelper.SetText(TextPrice, price);
    }
}
