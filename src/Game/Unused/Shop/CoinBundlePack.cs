using System.Collections.Generic;
using System.Linq;
using Engine;

namespace Nimbril;

/// <summary>Knows the bundle of coins that is on offer for the player.</summary>
public sealed class CoinBundlePack : Component
{
    private List<ShopIAPData>? _listBundle;

    /// <summary>An empty row when the table lacks it.</summary>
    public ShopIAPData Selected { get; private set; }

    public void OnResult(bool isSuccess)
    {
        if (isSuccess)
            Select();
    }

    protected override void OnStarted()
    {
        _listBundle = [.. Configs.GetSpecialBundle(BundlePack.CoinBundle).OrderBy(static row => row.price)];
        Select();
    }

    protected override void OnEnabled() => Select();

    private void Select() => Selected = _listBundle?.FindLast(static row => row.bundleID == GamePrefs.CoinBundleIAP) ?? default;
}
