using System;
using System.Linq;
using Engine;
using Nimbril;
using Pellwright;

namespace Game.Tests;

/// <summary>A player on a calm home screen, to whom the wheel, the cards and the chest are open. Videos play at once.</summary>
public abstract class PrizeTest : FlowTest
{
    protected PrizeTest(params (string Path, string Text)[] files)
        : base(files)
    {
        GamePrefs.JumpToLevel(39);
        GamePrefs.SetFunctionUnlocked(UnlockFunctionType.TutorialStarChest);
        (GamePrefs.Coins, GamePrefs.ChestStars) = (100, 0);
        GoHome();
        SettleHome();
        AdsManager.Init(Ads);
    }

    protected InstantAds Ads { get; } = new();

    protected void Open<T>() where T : class, IPopup
    {
        PanelHelper.OpenPopup<T>();
        UntilPopup<T>();
    }

    protected void UntilLog(string text)
    {
        var before = Count();
        Until(() => Count() > before, text);

        int Count() => Game.LogLines.Count(line => line.Text == text);
    }

    protected static bool Shows<T>(string name) where T : class, IPopup
        => PanelHelper.GetInstance<T>()!.gameObject.GetComponentsInChildren<Transform>().Any(part => part.Name == name);

    protected void PassTime(TimeSpan time)
    {
        Host.WallClockOffset += time;
        TimeHelper.UpdateGlobalTime();
        Host.Run(Game, 0.2);
    }
}
