using System;
using System.Linq;
using Engine;
using Nimbril;
using Pellwright;

namespace Game.Tests.Shop;

/// <summary>A player to whom every offer is open, with nothing in his pockets.</summary>
public abstract class OfferTest : ShopTest
{
    /// <summary>The shipped values put Black Friday on it.</summary>
    protected static readonly DateTime BlackFriday = new(2027, 11, 26, 12, 0, 0);

    protected OfferTest()
    {
        GamePrefs.JumpToLevel(70);
        GamePrefs.SetFunctionUnlocked(UnlockFunctionType.TutorialStarChest);
        GamePrefs.SetFunctionUnlocked(UnlockFunctionType.Rating);
        (GamePrefs.Jokers, GamePrefs.Clowns, GamePrefs.PoliceCars, GamePrefs.FirstDrawLuckyCard) = (0, 0, 0, true);
    }

    /// <summary>Coins, jokers and colour changes.</summary>
    protected static (int, int, int) Pockets => (GamePrefs.Coins, GamePrefs.Jokers, GamePrefs.ChangeCars);

    protected static string OnSale<T>() where T : class, IPopup
        => string.Join(' ',
            PanelHelper.GetInstance<T>()!.gameObject.GetComponentsInChildren<ItemShop>().Select(static item => item.TypeIAP));

    protected static string TextOf<T>(string name) where T : class, IPopup
        => Find(PanelHelper.GetInstance<T>()!.gameObject, name).GetComponentInChildren<UiText>()!.Text;

    protected static bool Shows(GameObject root, string name) => root.GetComponentsInChildren<Transform>().Any(part => part.Name == name);

    /// <summary>The values that move with the calendar follow, as at a new start.</summary>
    protected override void SetClock(DateTime time)
    {
        base.SetClock(time);
        TimeHelper.UpdateGlobalTime();
        Host.Run(Game, 0.2);
        RemoteConfig.Init(true, null);
        Host.Run(Game, 0.1);
    }

    protected void ComeHome()
    {
        GoHome();
        SettleHome();
    }

    protected void TapBuy<T>(string part) where T : class, IPopup
    {
        UntilPopup<T>();
        Host.Run(Game, 0.4);
        Tap(Find(Find(PanelHelper.GetInstance<T>()!.gameObject, part), "BuyButton"));
    }

    protected void Buy<T>(string part = "Pack") where T : class, IPopup
    {
        TapBuy<T>(part);
        AnswerStore();
        ClaimReward();
        Host.Run(Game, 0.5);
    }
}
