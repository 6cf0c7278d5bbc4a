/*
 * Leads the running game through its screens in rounds and prints the cost of each stop. Walk is
 * one long routine: it chains lazy sequences of pauses, and each screen is opened only when the
 * routine gets there. The host reports frames to Count, which gathers the worst values until Visit
 * resets them for the next stop. Lines in the game's log tell the guide when the window is shown
 * and when the home screen has settled.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Engine;
using Nimbril;
using Pellwright;

/// <summary>
/// Opens the pages of the home screen, every popup over the map, the mini games and levels of all districts.
/// For each it prints "Stop|round|name|worst frame in ms|most draw calls|resident bytes".
/// </summary>
internal sealed class Guide : Component
{
    private const int LevelStep = 7;

    /// <summary>In seconds: enough for the opening motion.</summary>
    private const float PopupTime = 0.5f, SceneTime = 1;

    private const float TimeBetweenEscapes = 0.3f;

    /// <summary>Later rounds only show whether memory grows.</summary>
    private const float Hurry = 4;

    private TimeSpan _worstFrame;
    private int _mostCalls;
    private int _round;
    /// <summary>
    /// Log lines only ever set these. GoHome clears the second, while the first stays set.
    /// </summary>
    private bool _isWindowShown, _isHomeSettled;

    public int Rounds { get; set; }

    /// <summary>
    /// Called after each frame by the host's FrameDone event. The two maxima are independent and
    /// may come from different frames.
    /// </summary>
    public void Count(TimeSpan work, int drawCalls)
        => (_worstFrame, _mostCalls) = (work > _worstFrame ? work : _worstFrame, Math.Max(_mostCalls, drawCalls));

    protected override void OnStarted()
    {
        Game.Current.Logged += line => _isHomeSettled |= line.Text == "Home settled";
        Game.Current.Logged += line => _isWindowShown |= line.Text == $"Showing {Scenes.Loading}";
        StartRoutine(Walk().GetEnumerator());
    }

    private IEnumerable<Pause> Walk()
    {
        for (_round = 1; _round <= Rounds; _round++)
        {
            foreach (var wait in VisitHome().Concat(VisitPages()).Concat(VisitPopups()).Concat(VisitScenes()))
                yield return wait;
        }
        Game.Current.Quit();
    }

    /// <summary>The first round finds the game on its way there.</summary>
    private IEnumerable<Pause> VisitHome()
    {
        if (_round == 1)
        {
            // The frame that ends with the first picture has no window yet, and its own limit in StartTime.
            yield return Pause.Until(() => _isWindowShown);
            _worstFrame = TimeSpan.Zero;
            // The loading screen counts until the switch to the home screen begins. Without this
            // wait, the next visit would find nothing switching and report at once, with the
            // loading screen still there.
            yield return Pause.Until(static () => TransitionManager.IsSwitching);
            Report($"Scenes/{Scenes.Loading}");
        }
        // In the first round there is nothing to open, as the game goes home by itself.
        foreach (var wait in VisitScene(Scenes.MainMenu, _round == 1 ? null : GoHome).Concat(SettleHome()))
            yield return wait;
    }

    /// <summary>Closes what the home screen opens by itself.</summary>
    private IEnumerable<Pause> SettleHome()
    {
        // Escape is first pressed after a second, then every 0.3 seconds, until the log has named
        // the home screen settled and no switch is under way.
        for (var nextTry = Clock.RealTime + SceneTime; !_isHomeSettled || TransitionManager.IsSwitching;)
        {
            if (Clock.RealTime > nextTry)
            {
                Game.Current.Host.Input.Press(Key.Escape);
                nextTry = Clock.RealTime + TimeBetweenEscapes;
            }
            yield return Pause.NextFrame;
        }
    }

    private IEnumerable<Pause> ReturnHome()
    {
        GoHome();
        foreach (var wait in SettleHome())
            yield return wait;
    }

    /// <summary>
    /// Rush is left out, and SelectLevel is taken from its place and put last, so the pages end
    /// there.
    /// </summary>
    private IEnumerable<Pause> VisitPages()
        => Game.Current.Types.With<MenuPageAttribute>().Select(static found => found.Attribute.ID)
            .Where(static page => page is not (MainPanelID.Rush or MainPanelID.SelectLevel)).Append(MainPanelID.SelectLevel)
            .SelectMany(page => Visit($"Pages/{page}", PopupTime, () => PanelHelper.OpenMainPanel(page)));

    /// <summary>Each on a new home screen, as some hide the map or open others.</summary>
    private IEnumerable<Pause> VisitPopups()
        => Game.Current.Types.With<PopupAttribute>().Select(static found => found.Attribute.Path)
            .SelectMany(path => Visit(path, PopupTime, () => Open(path)).Concat(ReturnHome()));

    /// <summary>
    /// A popup without an IExhibit is only copied under the popups' parent.
    /// </summary>
    private static void Open(string path)
        => Resources.Load<GameObject>(path)!.Copy(PoolManager.instance._ParentPopup).GetComponent<IExhibit>()?.Exhibit();

    private IEnumerable<Pause> VisitScenes()
    {
        // Takes levels 7, 14, 21 and so on, up to MAX_LEVEL.
        var levels = Enumerable.Range(1, Configs.MAX_LEVEL).Where(static level => level % LevelStep == 0);
        return levels.SelectMany(level => VisitScene($"Level {level}", () => Play(level)))
            .Concat(VisitScene(Scenes.MatchThree, static () => GameManager.PlayMatchThree(2)))
            .Concat(VisitScene(Scenes.ParkingJam, static () => GameManager.PlayParkingJam(2)))
            .Concat(VisitScene(Scenes.UnblockCar, static () => GameManager.PlayUnblockCar(2)))
            .Concat(VisitScene($"{Scenes.MainMenu} again", GoHome));
    }

    /// <summary>
    /// Level and type must be set before the load is asked for.
    /// </summary>
    private static void Play(int level)
    {
        (MainGame.LevelType, GamePrefs.CurrentLevel) = (LevelType.Saga, level);
        TransitionManager.LoadMainGame();
    }

    private void GoHome()
    {
        // Must come before the load, or SettleHome would take the settling of an earlier visit for
        // this one.
        _isHomeSettled = false;
        TransitionManager.LoadMainMenu();
    }

    private IEnumerable<Pause> VisitScene(string name, Action? open) => Visit($"Scenes/{name}", SceneTime, open);

    /// <summary>
    /// The counters are reset before the screen is opened, so the cost of opening it belongs to its
    /// own stop. The report follows once the switch is over and the screen has stayed for the given
    /// time.
    /// </summary>
    private IEnumerable<Pause> Visit(string name, float seconds, Action? open)
    {
        (_worstFrame, _mostCalls) = (TimeSpan.Zero, 0);
        Clock.TimeScale = _round == 1 ? 1 : Hurry;
        open?.Invoke();
        yield return Pause.Until(static () => !TransitionManager.IsSwitching && Game.Current.Scenes.Active.Name != Scenes.Transition);
        yield return Pause.Seconds(seconds);
        Report(name);
    }

    /// <summary>
    /// Worst frame and draw calls cover the whole stop, but the memory is what the process holds at
    /// this moment.
    /// </summary>
    private void Report(string name)
        => Console.WriteLine($"Stop|{_round}|{name}|{_worstFrame.TotalMilliseconds:0.0}|{_mostCalls}|{Environment.WorkingSet}");
}
