using System;
using System.Collections.Generic;
using Engine;

namespace Nimbril;

/// <summary>One stay on the home screen: runs its steps, and lets little of what is due come up by itself.</summary>
public sealed class MenuVisit
{
    /// <summary>
    /// What found no room in so many visits in a row has its turn all the same, even after an ad. Else it could wait for ever.
    /// </summary>
    private const int Patience = 9;

    private bool _hasBegun;
    private bool _isQuiet;
    private MenuStepKind _running;
    private bool _hasWaited;
    private bool _isTurnTaken;

    /// <summary>The kind of level that was played last when the visit began; steps may reset <c>MainGame.LevelType</c>.</summary>
    public LevelType CameFrom { get; } = MainGame.LevelType;

    /// <summary>All steps are done.</summary>
    public bool IsSettled { get; private set; }

    /// <summary>False when the player has gone on to another page in the middle of the steps.</summary>
    internal static bool IsOnMap => PanelHelper.GetMainMenu() is not PanelHome { CurrentPage: not MainPanelID.SelectLevel };

    /// <summary>Something may still come up by itself.</summary>
    public bool HasRoom => !_isQuiet && IsOnMap && !GamePrefs.ZoneReward
        && (Interruption.HasRoom || (_hasWaited && !_isTurnTaken));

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
            (_running, _hasWaited) = (attribute.Kind, false);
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
        var key = "waited_" + step.GetType().Name;
        var waited = LocalPrefs.GetInt(key);
        _hasWaited = waited >= Patience;
        var hasTurn = HasRoom;
        LocalPrefs.SetInt(key, hasTurn ? 0 : waited + 1);
        return hasTurn;
    }

    private void OnPopupOpen(Type popupType)
    {
        if (_running == MenuStepKind.Silent || popupType == typeof(IWaiting))
            return;
        _isTurnTaken |= _running != MenuStepKind.Must;
        Interruption.Note();
    }
}
