using Nimbril;
using Pellwright;

/// <summary>Shows the piggy bank filling.</summary>
public interface ICollectSafeCoin : IPopup
{
    void OnShow(int currentPiggyCoins, int addPiggyCoins, Callback? onComplete);
}

/// <content>The piggy bank.</content>
public static partial class PanelHelper
{
    public static void ShowCollectPiggyCoin(int currentPiggyCoin, int addPiggyCoin, Callback? onCollectPiggyCoinComplete)
    {
        var popup = GetInstanceOr<ICollectSafeCoin>(onCollectPiggyCoinComplete);
        popup?.OpenPopup();
        popup?.OnShow(currentPiggyCoin, addPiggyCoin, onCollectPiggyCoinComplete);
    }
}
