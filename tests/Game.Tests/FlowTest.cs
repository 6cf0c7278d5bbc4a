using System;
using System.Collections.Generic;
using System.Linq;
using Engine;
using Nimbril;
using Pellwright;
using Xunit;

namespace Game.Tests;

/// <summary>Starts the whole game for a new player, and goes through it as he does.</summary>
public abstract class FlowTest : GameTest
{
    /// <param name="files">Assets that take the place of the shipped ones.</param>
    protected FlowTest(params (string Path, string Text)[] files)
        : this(isTaught: false, files)
    {
    }

    /// <param name="isTaught">Levels play their tutorials and dialogues.</param>
    /// <param name="files">Assets that take the place of the shipped ones.</param>
    protected FlowTest(bool isTaught, params (string Path, string Text)[] files)
        : base(withShippedAssets: true)
    {
        SkipsDemonstrations = !isTaught;
        if (!isTaught)
            SkipTeaching();
        foreach (var (path, text) in files)
            Assets.Add(path, text);
        Game.Scenes.Load(Scenes.Loading);
        Until(static () => MainGame.Active, "the first level");
    }

    /// <summary>While it waits for something, the player sends away what a level shows of its new things.</summary>
    protected bool SkipsDemonstrations { get; set; }

    /// <summary>Those that can be seen, the one in front last.</summary>
    protected static IEnumerable<BasePopup> OpenPopups
        => PoolManager.instance._ParentPopup.gameObject.GetComponentsInChildren<BasePopup>()
            .Where(static popup => popup.GetComponent<IPopupBehaviour>() is { IsOpened: true, PostEvent: true });

    protected static PanelHome HomePanel => (PanelHome)PanelHelper.GetMainMenu()!;

    protected static string Notice => PanelHelper.GetInstance<IPopupNotice>()!.gameObject.GetComponentInChildren<UiText>()!.Text;

    protected void Until(Func<bool> condition, string what)
    {
        for (var frame = 0; !condition(); frame++)
        {
            if (frame == 6000)
                Assert.Fail($"Never came: {what}\n{string.Join('\n', Game.LogLines.Select(static line => line.Text))}");
            SkipDemonstration();
            Step();
        }
    }

    protected void SkipDemonstration()
    {
        if (SkipsDemonstrations && Info.Active && MainGame.Active)
            Host.Input.Press(Key.Escape);
    }

    protected void UntilPopup<T>() where T : class, IPopup
        => Until(() => PanelHelper.GetInstance<T>() is { } popup && popup.GetComponent<IPopupAnimation>()!.IsOpen && UserInput.Enabled,
            typeof(T).Name);

    protected void TapPart<T>(string name) where T : class, IPopup => Tap(Find(PanelHelper.GetInstance<T>()!.gameObject, name));

    /// <summary>Takes the reward that is being shown, and waits until it has flown to the counters.</summary>
    protected void ClaimReward()
    {
        UntilPopup<IReward>();
        Until(static () => Find(PanelHelper.GetInstance<IReward>()!.gameObject, "Buttons").transform.LocalScale.X == 1, "the claim button");
        var isClosed = false;
        PanelHelper.GetInstance<IReward>()!.GetComponent<IPopupBehaviour>()!.OnClose += () => isClosed = true;
        TapPart<IReward>("ClaimButton");
        Until(() => isClosed, "the end of the reward");
    }

    /// <summary>The first part with that name that can be seen.</summary>
    protected static GameObject Find(GameObject root, string name)
        => root.GetComponentsInChildren<Transform>().First(part => part.Name == name).gameObject;

    /// <summary>The same, or null.</summary>
    protected static GameObject? FindOrNull(GameObject root, string name)
        => root.GetComponentsInChildren<Transform>().FirstOrDefault(part => part.Name == name)?.gameObject;

    /// <summary>These take the place of single shipped values.</summary>
    protected void OverrideRemote(string json)
    {
        SkipTeaching(json);
        RemoteConfig.Init(true, null);
        Host.Run(Game, 0.1);
    }

    /// <summary>Comes to the home screen, anew if it shows already. Its steps begin within the next frames.</summary>
    /// <param name="level">The player's newest level. All that opens below it counts as announced.</param>
    protected void GoHome(int level = 4)
    {
        GamePrefs.SetMaxLevel(level);
        Interruption.Forget();
        var old = MainMenu.Instance;
        Until(static () => !TransitionManager.IsSwitching, "the end of the last switch");
        TransitionManager.LoadMainMenu();
        Until(() => MainMenu.Active && MainMenu.Instance != old, "the home screen");
        MainMenu.HasLostLevel = false;
    }

    /// <summary>Waits for the home screen and sends away whatever comes up, until the player is left alone with the map.</summary>
    protected void SettleHome()
    {
        var calm = 0;
        Until(() =>
        {
            var hasPopup = OpenPopups.Any();
            if (hasPopup && UserInput.Enabled)
                Host.Input.Press(OpenPopups.Last() is IPopupConfirm confirm && !CanClose(confirm) ? Key.Enter : Key.Escape);
            calm = UserInput.Enabled && !hasPopup && MainMenu.Instance is { Visit.IsSettled: true } ? calm + 1 : 0;
            return calm > 30;
        }, "a calm home screen");

        static bool CanClose(IPopup popup) => popup.GetComponent<IPopupBehaviour>()!.CanClose;
    }

    /// <summary>Taps a tab, an icon (by the name of its class) or a button of the home screen, and gives it time to answer.</summary>
    protected void TapHome(string name)
    {
        Tap(Find(HomePanel.gameObject, name));
        Host.Run(Game, 0.4);
    }

    /// <summary>From a calm home screen.</summary>
    protected void PlayNewestLevel()
    {
        TapHome("PlayButton");
        Tap(Find(OpenPopups.Last().gameObject, "StartButton"));
    }
}
