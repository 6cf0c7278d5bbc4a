using System;
using Engine;
using Nimbril;
using Nimbril.Actions;

/// <content>The ladder: how far the points reach, and the lock that moves down when they open a stage.</content>
public sealed partial class PopupSeasonPass
{
    private const float DurationSlide = 0.5f;
    private const float DurationScaleLockBar = 0.25f;
    private const float DurationScaleLockIcon = 0.12f;
    private const float DurationLine = 0.35f;
    private const float DurationSnap = 0.2f;

    /// <summary>Down from the top of the ladder: halfway to the first closed stage, or beyond the end when there is none.</summary>
    private static float LockDepth => GetDepth(SeasonTrack.OpenStages - (HasClosedStage ? 0.5f : -1));

    private static bool HasClosedStage => SeasonTrack.OpenStages < SeasonTrack.StageCount;

    private static float GetDepth(float stage) => TopPadding + DistanceMilestone * stage;

    private void InitMilestone()
    {
        var count = SeasonTrack.StageCount;
        _ladder.Rect!.SizeDelta = _ladder.Rect.SizeDelta with { Y = GetDepth(count - 1) + TopPadding };
        while (_milestones.Count < count - 1)
            _milestones.Add(AddMilestone());
        for (var i = 0; i < _milestones.Count; i++)
            _milestones[i].SetData(i, unlocked: i + 1 < SeasonTrack.OpenStages);
        _lockBar.Scaled(1);
        _lockIcon.Scaled(1);
        SetLockPosition();
        SetLineUnlocked(LockDepth);
        SetItemRequire(isNew: false);
        ScrollTo(GetScrollToLock());
    }

    /// <param name="isNew">A stage has just opened: the bar empties before it fills again.</param>
    private void SetItemRequire(bool isNew)
    {
        var stage = Math.Min(SeasonTrack.OpenStages, SeasonTrack.StageCount - 1);
        var need = SeasonConfigsAssetBundle.GetItemRequire(stage);
        var done = GamePrefs.SeasonPoints - SeasonConfigsAssetBundle.GetMileStonePass()!.GetItemRequire(stage - 1);
        var shown = HasClosedStage ? Math.Clamp(done, 0, need) : need;
        SetText(_textProgress, "{0}/{1}", shown, need);
        SetText(_textStage, stage);
        _progress.SlideTo(0, isNew ? DurationSlide : 0, () => _progress.SlideTo((float)shown / need, DurationSlide));
    }

    /// <summary>Opens the stages that the points reach, one after the other. The end of the season waits for that.</summary>
    private void CheckUnlockMilestone()
    {
        var stage = SeasonTrack.OpenStages;
        var isReached = HasClosedStage && SeasonConfigsAssetBundle.GetSeasonMaxStage(GamePrefs.SeasonPoints) > stage;
        _isIdle = false;
        if (!isReached)
            CheckEndSeason();
        else
            UnlockMilestone(stage);
    }

    private void UnlockMilestone(int stage)
    {
        GamePrefs.SeasonCurrentMilestone = stage + 1;
        PlayUnlockAnimation(UserInput.HoldUntil(this, () =>
        {
            SoundManager.PlaySound(SoundFactory.CollectTarget);
            _milestones[stage - 1].SetUnlocked();
            foreach (var column in _columns)
                column.Cells[stage].SetClaimable();
            RefreshButtons();
            if (HasClosedStage)
                SetItemRequire(isNew: true);
            Log.Info($"Season stage {stage}");
            CheckUnlockMilestone();
        }));
    }

    private void PlayUnlockAnimation(Callback onCompleted)
    {
        var line = _lineUnlocked.Rect!.SizeDelta.Y;
        this.PlayAction(Sequence.Create(
            Scale1D.CreateScaleX(_lockBar, LerpFloatController.Create(1, 0, DurationScaleLockBar)),
            Tween(1, 0, DurationScaleLockIcon, scale => _lockIcon.Scaled(scale)),
            CallFunc.Create(SetLockPosition),
            Tween(_scroll.Content!.AnchoredPosition.Y, GetScrollToLock(), DurationSnap, ScrollTo),
            Tween(0, 1, DurationScaleLockIcon, scale => _lockIcon.Scaled(scale)),
            Scale1D.CreateScaleX(_lockBar, LerpFloatController.Create(0, 1, DurationScaleLockBar)),
            Tween(line, LockDepth, DurationLine, SetLineUnlocked),
            CallFunc.Create(onCompleted)));

        static CallFuncFloat Tween(float from, float to, float duration, Callback<float> set)
            => CallFuncFloat.Create(LerpFloatController.Create(from, to, duration, EaseType.QuadOut), set);
    }

    private void SetLockPosition()
    {
        _lock.Rect!.AnchoredPosition = new(0, -LockDepth);
        _lock.SetActive(HasClosedStage);
    }

    private void SetLineUnlocked(float depth) => _lineUnlocked.Rect!.SizeDelta = _lineUnlocked.Rect.SizeDelta with { Y = depth };

    /// <summary>The next stage is the last one in sight.</summary>
    private float GetScrollToLock()
        => Math.Max(0, Math.Min(GetDepth(SeasonTrack.OpenStages) + TopPadding, _ladder.Rect!.SizeDelta.Y) - ViewHeight);

    private void ScrollTo(float depth) => (_scroll.Velocity, _scroll.Content!.AnchoredPosition) = (default, new(0, depth));
}
