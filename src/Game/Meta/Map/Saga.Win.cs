using System;
using Engine;
using Nimbril.Actions;
using Pellwright;

namespace Nimbril;

/// <content>
/// What follows a win: the zone's reward, the opening of the next zone, the avatar's jump, the next level's info. Each step
/// must lead to the next whatever is missing.
/// </content>
public sealed partial class Saga
{
    /// <summary>What a win has changed on the map, before the next thing covers it.</summary>
    private const float TimeToSeeIt = 0.3f;

    private bool _canCollectStar;

    public void OnShow()
    {
        if (_initCompleted)
            CheckCollectStar();
        else
            _canCollectStar = true;
    }

    private void CheckCollectStar()
    {
        _canCollectStar = false;
        if (GamePrefs.ZoneReward && PanelHelper.GetMainMenu() is { } menu)
        {
            GamePrefs.ZoneReward = false;
            menu.OnClaimReward(CheckUnlockZone);
        }
        else
        {
            CheckUnlockZone();
        }
    }

    private void CheckUnlockZone()
    {
        if (!IsOutOfLevel && HasUnlockZone)
        {
            UnlockNewZone();
        }
        else if (!IsOutOfLevel && MainMenu.NewLevel)
        {
            MoveAvatar(MaxLevel);
        }
        else
        {
            BroadcastShowSaga();
            CheckShowLevelInfo(null);
        }
    }

    private void UnlockNewZone()
    {
        // The icons step aside as they do for a popup.
        PopupHelper.PostEventOnAnyPopupOpen(typeof(IMainSaga));
        // As much of the new zone as the window shows without losing sight of its first level.
        var ahead = Math.Clamp((int)((_halfView - BottomControls) / LevelStep), 0, Configs.AMOUNTLEVEL_PERMAP / 3);
        GoToLevel(MaxLevel + ahead, UserInput.HoldUntil(this, () =>
        {
            ShowGateNextZone();
            SoundManager.PlaySound(SoundFactory.UnlockZone);
            if (_cloudUnlockZone is { } cover)
                cover.OnOpen(UserInput.HoldUntil(this, OnUnlockZoneComplete));
            else
                OnUnlockZoneComplete();
        }), 2);
    }

    private void ShowGateNextZone() => SetZoneGatePosition(GetZone(MaxLevel + Configs.AMOUNTLEVEL_PERMAP));

    private void OnUnlockZoneComplete()
    {
        GamePrefs.NewZone = false;
        Log.Info($"Zone {MaxZoneIndexUnlocked + 1} opened");
        ActiveOtherAvatars();
        for (var level = MaxLevel; level <= MaxLevel + 1; level++)
        {
            if (GetButton(level)?.ItemTransform.gameObject is { } button)
                button.PlayAction(Scale.Create(button, 0, 1, TimeToSeeIt, Easers.BackOut));
        }
        this.DelayCallFunc(TimeToSeeIt, UserInput.HoldUntil(this, () => MoveAvatar(MaxLevel)));
    }

    private void MoveAvatar(int level)
    {
        BroadcastShowSaga();
        if (GetButton(level) is not { } button)
        {
            _userAvatar.OnChangeLevel(level);
            JumpCompleted();
            return;
        }
        // The button that it leaves must not take it along when it scrolls out of sight.
        GetButton(level - 1)?.OnChanged = null;
        _avatarMover.JumpToNextLevel(button, UserInput.HoldUntil(this, () =>
        {
            SoundManager.PlaySound(SoundFactory.DropItemMap);
            Log.Info($"Avatar on level {level}");
            button.Unlock();
            SetAvatarTarget(button);
            this.DelayCallFunc(TimeToSeeIt, UserInput.HoldUntil(this, JumpCompleted));
        }), hideOnJump: false);
    }

    private void JumpCompleted()
    {
        if (!HasNextLevel)
            PopupHelper.PostEventOnAnyPopupClose(typeof(INonPopup));
        ShowNextLevelInfo(null);
    }

    public void CheckShowLevelInfo(Callback? callback)
    {
        if (MainGame.IsInfinityLevel() && MainMenu.NewInfinityLevel)
        {
            MainMenu.NewInfinityLevel = false;
            ForgetWin();
            OnShowMasterLevel(LevelMasterSaga.MasterLevel, callback);
        }
        else
        {
            ShowNextLevelInfo(callback);
        }
    }

    private static bool HasNextLevel
        => MainMenu.NextLevel >= 1 && MainMenu.NextLevel <= Configs.MAX_LEVEL && GameManager.AutoShowLevelInfo(MainMenu.NextLevel);

    private void ShowNextLevelInfo(Callback? callback)
    {
        var (hasNext, level) = (HasNextLevel, MainMenu.NextLevel);
        ForgetWin();
        if (ShowTutorialUnlockSaga(callback))
            return;
        if (hasNext)
            OnSelectLevel(level, callback);
        else
            callback?.Invoke();
    }

    private static void ForgetWin() => (MainMenu.NewLevel, MainMenu.NextLevel) = (false, -1);

    private static void BroadcastShowSaga()
    {
        MainMenu.ShowSaga = true;
        Messenger.Broadcast(EventID.ShowSaga);
        Log.Info("Map shown");
    }
}
