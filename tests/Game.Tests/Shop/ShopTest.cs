using Engine;
using Game.Tests.Level;
using Nimbril;

namespace Game.Tests.Shop;

/// <summary>A new player without coins, in front of the stand-in store.</summary>
public abstract class ShopTest : LevelFlowTest
{
    protected ShopTest() => GamePrefs.Coins = 0;

    protected void AnswerStore(string button = "PayButton")
    {
        UntilPopup<ITestStore>();
        TapPart<ITestStore>(button);
        Until(static () => !LocalStore.Instance.IsInFront, "the end of the store's sheet");
    }

    protected void CloseNotice()
    {
        UntilPopup<IPopupConfirm>();
        TapPart<IPopupConfirm>("OkButton");
        Host.Run(Game, 0.5);
    }

    protected void GoOffline()
    {
        Host.Web.CutOff();
        Host.Device.Reachability = Reachability.None;
        InternetChecker.ForceCheck();
        Until(static () => !InternetChecker.HasConnection, "the loss of the connection");
    }
}
