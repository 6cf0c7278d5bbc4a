using System;
using System.Collections.Generic;
using Engine;

namespace Nimbril;

/// <summary>One stay on the home screen: runs its steps, and counts what they have shown.</summary>
public sealed class MenuVisit
{
    private const int PopupBudget = 2;

    private bool _hasBegun;
    private bool _hasShownPopup;
    private bool _isBudgetForOffer;
    private int _budget = PopupBudget;

    /// <summary>The kind of level that was played last when the visit began; steps may reset <c>MainGame.LevelType</c>.</summary>
    public LevelType CameFrom { get; } = MainGame.LevelType;

    /// <summary>A new feature was announced.</summary>
    public bool HasAnnounced { get; set; }

    public bool HasStartedEvent { get; private set; }

    public bool HasShownOffer { get; set; }

    /// <summary>All steps are done.</summary>
    public bool IsSettled { get; private set; }

    /// <summary>False when the player has gone on to another page in the middle of the steps.</summary>
    internal static bool IsOnMap => PanelHelper.GetMainMenu() is not PanelHome { CurrentPage: not MainPanelID.SelectLevel };

    private bool HasBudget => _budget > 0 && IsOnMap;

    /// <summary>For a visit that leads straight back to the map of an event: no budgeted step follows.</summary>
    public void UseUpBudget() => _budget = 0;

    /// <summary>Of the budgeted steps only the offer may still follow.</summary>
    public void KeepBudgetForOffer() => _isBudgetForOffer = true;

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
            var kind = attribute.Kind;
            yield return new AwaitHomeStep();
            if (!HasRoomFor(kind))
                continue;
            _hasShownPopup = false;
            yield return step;
            if (!_hasShownPopup || kind == MenuStepKind.Silent)
                continue;
            _budget--;
            HasStartedEvent |= kind == MenuStepKind.EventStart;
        }
    }

    private bool HasRoomFor(MenuStepKind kind) => kind switch
    {
        MenuStepKind.Budgeted => HasBudget && !_isBudgetForOffer,
        MenuStepKind.EventStart => HasBudget && !_isBudgetForOffer && !HasStartedEvent,
        MenuStepKind.Offer => HasBudget,
        _ => true,
    };

    private void OnPopupOpen(Type popupType)
    {
        _hasShownPopup |= popupType != typeof(IWaiting);
        HasShownOffer |= popupType.IsAssignableTo(typeof(IPopupOffer));
    }
}
