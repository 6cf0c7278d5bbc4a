using System;
using System.Collections.Generic;
using Engine;

namespace Nimbril;

/// <summary>One stay on the home screen: runs its steps, and lets little of what is due come up by itself.</summary>
public sealed class MenuVisit
{
    /// <summary>
    /// What found no room in so many visits in a row has its turn even after an ad, and in twice as many even after what can't wait.
    /// Else it could wait for ever.
    /// </summary>
    private const int Patience = 9;

    private bool _hasBegun;
    private bool _isQuiet;
    private MenuStepKind _running;
    private int _waited;
    private int _neededWait = Patience;

    /// <summary>The kind of level that was played last when the visit began; steps may reset <c>MainGame.LevelType</c>.</summary>
    public LevelType CameFrom { get; } = MainGame.LevelType;

    /// <summary>All steps are done.</summary>
    public bool IsSettled { get; private set; }

    /// <summary>False when the player has gone on to another page in the middle of the steps.</summary>
    internal static bool IsOnMap => PanelHelper.GetMainMenu() is not PanelHome { CurrentPage: not MainPanelID.SelectLevel };

    /// <summary>Something may still come up by itself.</summary>
    public bool HasRoom => !_isQuiet && IsOnMap && !GamePrefs.ZoneReward
        && (Interruption.HasRoom || _waited >= _neededWait);

    /// <summary>For a visit that leads straight back to the map of an event: after that only what can't wait comes up.</summary>
    public void StayQuiet() => _isQuiet = true;

    /// <summary>Only the first call counts.</summary>
    internal void Run(MainMenu menu)
    {
        if (_hasBegun)
            return;
        _hasBegun = true;
        PanelHelper.OnAnyPopupOpen += OnPopupOpen;
        ChainStep.RunAll(menu, ChooseSteps(), () =>
        {
            End();
            IsSettled = true;
            Log.Info("Home settled");
        });
    }

    internal void End() => PanelHelper.OnAnyPopupOpen -= OnPopupOpen;

    /// <summary>The chain asks for the next step when the last one is done, so each is judged by what came before it.</summary>
    private IEnumerable<MenuStep> ChooseSteps()
    {
        foreach (var (step, attribute) in OrderedAttribute.Create<MenuStep, MenuStepAttribute>())
        {
            yield return new AwaitHomeStep();
            (_running, _waited) = (attribute.Kind, 0);
            if (MayRun(step))
                yield return step;
        }
    }

    private bool MayRun(MenuStep step) => _running switch
    {
        MenuStepKind.Silent => true,
        MenuStepKind.Must => IsOnMap,
        // Who has just lost wants to try again, not to begin something else.
        MenuStepKind.EventStart => !MainMenu.HasLostLevel && HasTurn(step),
        _ => HasTurn(step),
    };

    private bool HasTurn(MenuStep step)
    {
        // Between the levels of an event nothing is waiting.
        if (_isQuiet)
            return false;
        var key = "waited_" + step.GetType().Name;
        _waited = LocalPrefs.GetInt(key);
        var hasTurn = HasRoom;
        LocalPrefs.SetInt(key, hasTurn ? 0 : _waited + 1);
        return hasTurn;
    }

    private void OnPopupOpen(Type popupType)
    {
        if (_running != MenuStepKind.Silent && popupType != typeof(IWaiting))
            Note();
    }

    /// <summary>Something comes up. Nothing that can wait follows another of its kind.</summary>
    internal void Note()
    {
        _neededWait = _running == MenuStepKind.Must ? int.Max(_neededWait, 2 * Patience) : int.MaxValue;
        Interruption.Note();
    }
}
