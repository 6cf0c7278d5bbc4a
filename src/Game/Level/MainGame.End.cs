using Engine;

namespace Nimbril;

/// <content>Won or lost. All that a win earns is kept at once; then the moves that are left show what they have brought.</content>
public sealed partial class MainGame
{
    public const float LoseDelayTime = 0.5f;

    private TapToSkip _tapToSkip;
    private bool _canTapToSkip;

    /// <summary>The level is over; nothing moves on the board any more.</summary>
    public bool IsEnded { get; private set; }

    public bool IsPlaying => _deployController is not null && !IsEnded;

    private void OnWin()
    {
        End();
        Log.Info($"Level {Level} won");
        MoveController.Warning?.IsOn = false;
        MainMenu.HasLostLevel = false;
        CompleteScore();
        Manager.AddWinPoints(LevelType, Level, WinPoints);
        GameController.OnWin();
        GameController.AddWinRewards();
        GameController.ShowComplete(OnBonus);
    }

    private void OnBonus()
    {
        if (MoveController.Moves < 1)
        {
            OnWinEnded();
            return;
        }
        _tapToSkip = TapToSkip.BonusScores;
        BonusScoreController.SpawnPoliceCars(MoveController.Moves, () =>
        {
            _tapToSkip = TapToSkip.MoveScores;
            ScoreMoves();
        });
    }

    private void OnWinEnded()
    {
        _tapToSkip = TapToSkip.None;
        GameController.OnWinEnded();
        _isTurnUnderWay = false;
        Board.Instance.Hide(MainGameConfig.Instance!.WinHideUIDuration);
        HideUI(() => RunSteps(LevelMoment.Won, GameController.ShowWin));
    }

    private bool SkipByTap()
    {
        if (_tapToSkip == TapToSkip.None || !_canTapToSkip)
            return false;
        if (_tapToSkip == TapToSkip.BonusScores)
            BonusScoreController.OnTapped();
        else
            _tapToSkip = TapToSkip.None;
        return true;
    }

    public void OnLose(float delay)
    {
        End();
        Log.Info($"Level {Level} lost");
        GameController.OnLose();
        ReportEnd(EndType.Lose);
        DelayCall(delay, () => RunSteps(LevelMoment.Lost, GameController.ShowLose));
    }

    private void End()
    {
        IsEnded = true;
        FinishTutorial();
        StopPlayTime();
        SetInteractable(false);
        Board.Instance.Paused = true;
    }
}
