namespace Nimbril.SavedGame;

/// <content>Purchases and offers. A product is the number of its <see cref="Nimbril.TypeIAP"/>.</content>
public sealed partial class GameData
{
    public int CoinBundleIAP { get => _values.CoinBundleIAP.Value; set => _values.CoinBundleIAP.Value = value; }

    // These two change nothing now: the next merge with the cloud gives the value to both sides.
    public void SetTypeIAP(int typeIAP) => _values.TypeIAP.SetNextSyncValue(typeIAP);
    public void SetCount999ToShow1999(int count) => _values.Count999ToShow1999.SetNextSyncValue(count);
}
