using System;
using System.Collections.Generic;
using System.Linq;
using Engine;
using Game.Tests.Shop;
using Nimbril;
using Pellwright;
using Xunit;

namespace Game.Tests.Events;

/// <summary>
/// A player who lives through the events with the shipped values. Each day he starts the game anew and wins some levels; he takes
/// every reward, accepts every invitation and sends away all other popups, unless <see cref="Answer"/> knows better.
/// </summary>
public abstract class EventLifeTest : ShopTest
{
    /// <summary>A Monday on which every event begins a new edition.</summary>
    protected static readonly DateTime FirstDay = new(2027, 1, 25, 12, 0, 0);

    private const double FrameTime = 1 / 15.0;

    private SavedStates? _states;

    /// <summary>The popups that have come to the front since the game was started, by their interfaces.</summary>
    protected List<Type> Seen { get; } = [];

    /// <summary>What he does with the popup in front; false to leave it to the habit. Asked whenever the input is on.</summary>
    protected virtual bool Answer(BasePopup popup) => false;

    /// <summary>He has just reached the level, and starts the game on the first day. Its popups are still to come.</summary>
    protected void Begin(int level)
    {
        SetClock(FirstDay);
        // The shipped one may open with a demonstration of its goal.
        Assets.Add($"levels/Classic/Levels/{level}.txt", Host.Assets.ReadText("levels/Classic/RewardRush/Level1/1.txt")!);
        GamePrefs.SetMaxLevel(level - 1);
        GamePrefs.JumpToLevel(level);
        ComeBackAfter(TimeSpan.Zero);
    }

    /// <summary>Closes the game, and starts it again up to the home screen. Its popups are still to come.</summary>
    protected void ComeBackAfter(TimeSpan time) => Start(() => Host.WallClockOffset += time);

    /// <summary>While the game stays open.</summary>
    protected void LetPass(TimeSpan time)
    {
        Host.WallClockOffset += time;
        TimeHelper.UpdateGlobalTime();
        Host.Run(Game, 0.2);
    }

    /// <summary>Deals with all that comes up, until he is left alone with the map.</summary>
    protected void Settle()
    {
        var calm = 0;
        LiveUntil(() => (calm = UserInput.Enabled && Front is null && MainMenu.Instance is { Visit.IsSettled: true } ? calm + 1 : 0) > 8);
    }

    /// <summary>
    /// A visit has room for few popups, so an event may have to wait for its turn: he comes home again until it is there.
    /// </summary>
    protected void VisitUntil(Func<bool> condition)
    {
        Settle();
        for (var visit = 0; !condition(); visit++)
        {
            Assert.True(visit < 12, "It never had its turn.");
            WinLevels(0);
            Settle();
        }
    }

    /// <summary>
    /// Deals with all that comes before that popup, and stops when it can be touched. If it has no room in this visit, he comes home
    /// again.
    /// </summary>
    protected void LiveUntil<T>() where T : IPopup
    {
        var calm = 0;
        LiveUntil(() =>
        {
            if (UserInput.Enabled && Front is T)
                return true;
            calm = UserInput.Enabled && Front is null && MainMenu.Instance is { Visit.IsSettled: true } ? calm + 1 : 0;
            if (calm == 60)
                WinLevels(0);
            return false;
        });
    }

    protected void LiveUntil(Func<bool> condition)
    {
        for (var frame = 0; !condition(); frame++)
        {
            if (frame == 3000)
                Assert.Fail($"He is stuck:\n{string.Join('\n', Game.LogLines.TakeLast(30).Select(static line => line.Text))}");
            if (UserInput.Enabled && Front is { } popup)
                Handle(popup);
            SkipDemonstration();
            _states?.Look();
            Step(FrameTime);
        }
        Assert.DoesNotContain(Game.LogLines, static line => line.Level == LogLevel.Error);
    }

    /// <summary>From a calm home screen: really plays the newest level, and comes home. The popups there are still to come.</summary>
    protected void PlayLevel()
    {
        PlayNewestLevel();
        LiveUntil(static () => MainGame.Active && Level.Interactable);
        WinAtOnce();
        LiveUntil(static () => MainMenu.Active);
    }

    /// <summary>Books the points of this many wins in a row without playing them or moving on, and comes home.</summary>
    protected void WinLevels(int count)
    {
        var (type, level) = (GamePrefs.MaxLevel > Configs.MAX_LEVEL ? LevelType.Master : LevelType.Saga, GamePrefs.MaxLevel);
        for (var won = 0; won < count; won++)
        {
            Manager.GetWinPoints(type, level, out var points, out _);
            GamePrefs.ResetWinstreakTemp();
            GamePrefs.AddWinstreak();
            Manager.AddWinPoints(type, level, points);
            MainMenu.WinPoints += points;
            MainMenu.AddWinPoints(points);
        }
        GoHome(level);
    }

    /// <summary>
    /// Looks at the saved files in every frame that he lives through during <paramref name="act"/>, starts a game on each state
    /// of them, and returns the different results, in their order.
    /// </summary>
    protected List<T> KillAtEveryFrame<T>(Action act, Func<T> result)
    {
        UserData.SaveLocal();
        var states = _states = new SavedStates(Host);
        states.Look();
        act();
        _states = null;
        RestartGame(states.Look);
        return [.. states.Seen.Select(putBack =>
        {
            Start(putBack);
            return result();
        }).Distinct()];
    }

    protected static bool HasIcon<T>() => PanelHelper.GetSagaIcon<BaseIconSaga>(null, typeof(T)) is { activeInHierarchy: true };

    protected bool IconSaysSomethingWaits<T>()
    {
        Step();
        return PanelHelper.GetSagaIcon<BaseIconSaga>(null, typeof(T))!.GetComponentsInChildren<Image>()
            .Any(static image => image.Name == "Waiting");
    }

    private static BasePopup? Front => OpenPopups.LastOrDefault(static popup => popup.IsOpen && popup is not IPopupNotice);

    private void Start(Action meanwhile)
    {
        RestartGame(meanwhile);
        Seen.Clear();
        for (var frame = 0; frame < 600 && !MainMenu.Active; frame++)
            Step(FrameTime);
        Assert.True(MainMenu.Active);
    }

    private void Handle(BasePopup popup)
    {
        if (Seen.LastOrDefault() != popup.PopupType)
            Seen.Add(popup.PopupType);
        if (!Answer(popup))
            Host.Input.Press(MeansWell(popup) ? Key.Enter : Key.Escape);
    }

    private static bool MeansWell(BasePopup popup)
        => popup is IReward or IPopupConfirm or IPopupRollnWinTutorial || IsInvitation(popup.PopupType)
            || Context.MainCanvas!.gameObject.GetComponentInChildren<Spotlight>() is not null;

    protected static bool IsInvitation(Type popup) => popup == typeof(IPopupIntroTournament)
        || popup.Name.StartsWith("IPopupStart", StringComparison.Ordinal);
}
