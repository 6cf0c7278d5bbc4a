using Nimbril;

/// <content>The piggy bank.</content>
public static partial class PanelHelper
{
    public static void ShowPiggyPack(Callback? onClose)
    {
        ShopLogEvent.SetPlainVisit();
        OpenPopup<ISafePack>(onClose);
    }

    public static void ShowCollectPiggyCoin(int currentPiggyCoin, int addPiggyCoin, Callback? onCollectPiggyCoinComplete)
        => GetInstanceOr<ICollectSafeCoin>(onCollectPiggyCoinComplete)?.OnShow(currentPiggyCoin, addPiggyCoin, onCollectPiggyCoinComplete);
}
