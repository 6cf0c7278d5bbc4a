using System.Linq;
using Engine;

namespace Nimbril;

/// <content>Plays back what the last level has changed: jumps and presents.</content>
public abstract partial class ChallengeBehaviour
{
    private const float DelayJumpAvatar = 1;
    private const float ShortDelay = 0.5f;
    private const float ScrollSpeed = 1.5f;

    /// <summary>The map is in full view.</summary>
    protected virtual void ShowRush()
    {
        if (_IsWon || _IsEnded)
            CheckLastRewards();
        else if (_CurrentLevel < _NextLevel)
            CheckWinStage();
        else if (_CurrentLevel > _NextLevel && _IsResetOnLose)
            After(DelayJumpAvatar, JumpBackAvatar);
        else
            CheckClaimPreviousReward(Settle);
    }

    private void After(float delay, Callback callback)
        => Service.AddDelayTime(this, delay, UserInput.HoldUntil(this, callback), isOneTime: true);

    private void Settle() => Log.Info($"Event map on level {_CurrentLevel}");

    private void CheckLastRewards()
    {
        var (indexZone, hasJustWon) = (_CurrentZone - 1, _CurrentLevel < _NextLevel);
        _NewLevel = false;
        if (hasJustWon)
            _CurrentLevel = _NextLevel;
        if (hasJustWon && HasRewardInZone(indexZone))
            After(DelayJumpAvatar, () => ShowPopupCongrate(indexZone, () => CheckClaimPreviousReward(Settle)));
        else if (_HasReward)
            After(DelayJumpAvatar, () => CheckClaimPreviousReward(Settle));
        else
            Settle();
    }

    private void CheckWinStage()
    {
        var indexZone = _CurrentZone - 1;
        if (_IsWinStage && !IsClaimed(indexZone))
            After(_HasLevelReward ? 0 : ShortDelay, () => ShowPopupCongrate(indexZone, JumpFrontAvatar));
        else
            After(_IsWinStage || _HasLevelReward ? 0 : DelayJumpAvatar, JumpFrontAvatar);
    }

    /// <summary>Calls back whether the present is taken or left; one that is left comes with the next sweep.</summary>
    private void ShowPopupCongrate(int indexZone, Callback callback)
        => PanelHelper.ShowRewardRush(() => Claim(indexZone, callback), callback);

    private void Claim(int indexZone, Callback callback)
    {
        _ichallenge.OnClaimReward(indexZone);
        ClaimPreviousReward(indexZone, callback);
    }

    /// <summary>Hands out the presents of all zones that are passed and unclaimed, one after the other.</summary>
    protected void CheckClaimPreviousReward(Callback callback)
    {
        if (_ichallenge.Zones.FirstOrDefault(zone => HasRewardInZone(zone.IndexZone)) is { } waiting)
            Claim(waiting.IndexZone, () => CheckClaimPreviousReward(callback));
        else
            callback();
    }

    private void JumpFrontAvatar()
    {
        var isNewZone = _IsWinStage;
        GetButton(_CurrentLevel).Interactable = false;
        _CurrentLevel = _NextLevel;
        if (isNewZone)
            _rollSaga.GoToPosition(GetScrollPosition(_CurrentLevel), null, ScrollSpeed);
        _avatar.JumpToNextLevel(GetButton(_CurrentLevel), UserInput.HoldUntil(this, () =>
        {
            SoundManager.PlaySound(SoundFactory.CollectTarget);
            ShowLevels();
            CheckClaimPreviousReward(CheckShowLevelInfo);
        }), hideOnJump: isNewZone);
    }

    private void CheckShowLevelInfo()
    {
        var isWanted = _NewLevel && !_IsEnded;
        _NewLevel = false;
        if (!isWanted)
        {
            Settle();
            return;
        }
        After(ShortDelay, () =>
        {
            Settle();
            ShowLevelInfo(_CurrentLevel, viaItem: false, null);
        });
    }

    private void JumpBackAvatar()
    {
        var level = _CurrentLevel;
        _CurrentLevel = _NextLevel = _StartLevel;
        JumpBackFrom(level);
    }

    private void JumpBackFrom(int level)
    {
        if (level <= _CurrentLevel)
        {
            ShowLevels();
            CheckClaimPreviousReward(Settle);
            return;
        }
        GetButton(level).SetLockLevel(isComplete: false, isInteractable: false);
        _avatar.JumpToNextLevel(GetButton(level - 1), UserInput.HoldUntil(this, () => JumpBackFrom(level - 1)), hideOnJump: false);
    }
}
