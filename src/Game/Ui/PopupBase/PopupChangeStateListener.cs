/*
 * Plays the opening or closing animation of a map decoration as popups and main panels come and
 * go. Events from PopupHelper and Messenger are heard from OnStarted until OnRemoved. Popup events
 * go through ChangeState, which drops repeats and holds back while a game starts or another panel
 * is open; a change of panel goes straight to Show.
 */
using System;
using Nimbril;

namespace Pellwright;

/// <summary>A decoration of the map that steps aside while a popup covers it.</summary>
public sealed class PopupChangeStateListener : GetComponentHelper
{
    private const float ShowDelay = 0.1f;

    private readonly DelayCallAdapter _delayCall = new();
    private IPlayAnimation? _iplayAnimation;
    private bool _playGame;
    private bool _isOpen = true;
    private bool _onSaga = true;

    protected override void OnStarted()
    {
        PopupHelper.OnAnyPopupOpen += OnAnyPopupOpen;
        PopupHelper.OnAnyPopupClose += OnAnyPopupClose;
        Messenger.AddListener(EventID.StartPlayGame, OnStartPlayGame);
        Messenger.AddListener<MainPanelID>(EventID.OpenMainPanel, OnOpenMainPanel);
    }

    protected override void OnRemoved()
    {
        _delayCall.Stop();
        PopupHelper.OnAnyPopupOpen -= OnAnyPopupOpen;
        PopupHelper.OnAnyPopupClose -= OnAnyPopupClose;
        Messenger.RemoveListener(EventID.StartPlayGame, OnStartPlayGame);
        Messenger.RemoveListener<MainPanelID>(EventID.OpenMainPanel, OnOpenMainPanel);
    }

    private void OnStartPlayGame() => _playGame = true;

    private void OnOpenMainPanel(MainPanelID page)
    {
        _onSaga = page == MainPanelID.SelectLevel;
        Show(_onSaga);
    }

    private void OnAnyPopupOpen(Type popupType)
    {
        // Neither the opening nor the closing of IWaiting counts, so the decoration stays as it
        // was.
        if (popupType == typeof(IWaiting))
            return;
        _playGame = false;
        ChangeState(popupType == typeof(IMainMenu));
    }

    private void OnAnyPopupClose(Type popupType)
    {
        if (popupType != typeof(IWaiting))
            ChangeState(isOpen: true);
    }

    /// <summary>
    /// The state is noted even when nothing may be shown. A popup hides the decoration,
    /// StartPlayGame sets _playGame, the popup closes: _isOpen is true again, but the decoration
    /// stays hidden.
    /// </summary>
    private void ChangeState(bool isOpen)
    {
        if (_isOpen == isOpen)
            return;
        _isOpen = isOpen;
        if (_onSaga && !_playGame)
            Show(isOpen);
    }

    private void Show(bool isShown)
    {
        // A showing still waiting out its 0.1 must not run after a later hiding.
        _delayCall.Stop();
        if (GetComponent(ref _iplayAnimation, gameObject) is not { } animation)
            return;
        if (isShown)
            _delayCall.DelayCall(ShowDelay, () => animation.OnOpen(null));
        else
            animation.OnClose(null);
    }
}
