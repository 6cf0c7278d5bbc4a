namespace Nimbril.SavedGame;

/// <content>Purchases and offers. A product is the number of its <see cref="Nimbril.TypeIAP"/>.</content>
public sealed partial class GameData
{
    public int CoinBundleIAP { get => _values.CoinBundleIAP.Value; set => _values.CoinBundleIAP.Value = value; }
}
