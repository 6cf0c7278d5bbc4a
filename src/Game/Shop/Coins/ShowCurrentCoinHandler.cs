using Engine;
using Nimbril;

/// <summary>Gives its popup the coin bar, which all popups share.</summary>
public sealed class ShowCurrentCoinHandler : Component, ICurrentCoinHandler
{
    private ICurrentCoin? _icurrentCoin2;

    private ICurrentCoin? Bar => _icurrentCoin2 = _icurrentCoin2.OrNull() ?? PanelHelper.GetInstance<ICurrentCoin>();

    private ICurrentCoin? ShownBar => PanelHelper.IsTestPopup ? null : Bar;

    public void OnShow(Callback? onComplete)
    {
        if (ShownBar is { } bar)
            bar.OnShow(onComplete);
        else
            onComplete?.Invoke();
    }

    public void OnShow(Callback? showShop, Callback? hideShop, Callback? onComplete)
    {
        if (ShownBar is { } bar)
            bar.OnShow(showShop, hideShop, onComplete);
        else
            onComplete?.Invoke();
    }

    public void OnShowShop(Callback? onComplete)
    {
        if (ShownBar is { } bar)
            bar.OnShowShop(onComplete);
        else
            onComplete?.Invoke();
    }

    public void OnShowToCollectCoin(Callback? callback, Callback? onComplete)
    {
        if (ShownBar is { } bar)
            bar.OnShowToCollectCoin(callback, onComplete);
        else
            (callback + onComplete)?.Invoke();
    }

    public void OnShopHidden(Callback? onComplete) => Bar?.OnShopHidden(onComplete);

    public void OnHide(Callback? onComplete)
    {
        if (Bar is { } bar)
            bar.OnHide(onComplete);
        else
            onComplete?.Invoke();
    }

    public void OnClickButtonHideShop() => Bar?.ClickButtonHideShop();
}
