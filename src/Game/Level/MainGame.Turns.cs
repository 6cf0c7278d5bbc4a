using Engine;
using Pellwright;

namespace Nimbril;

/// <content>
/// One turn: a car is brought, the player sends it in, the board settles. Then the level is won, lost, or the next turn
/// begins.
/// </content>
public sealed partial class MainGame
{
    private const float PopupWaitTime = 0.1f;

    private bool _isDeployed;
    private bool _isTurnUnderWay;
    private int _removedCars;

    protected override bool IsTurnUnderWay => _isTurnUnderWay && !_isGivenUp;

    /// <summary>The board is laid out: the player's first turn begins.</summary>
    private void OnPlay()
    {
        Log.Info($"Level {Level} started");
        Interruption.Forget();
        _playStartTime = Clock.Time;
        Car.ResetSound();
        _deployController = gameObject.AddComponent<DeployController>();
        _deployController.Construct();
        Board.Instance.OnPlay(isTutorial: Tutorial is not null);
        _garageController.OnPlay();
        HighlightBeginItems();
        SwapNextMoveCars();
        StartTurn();
    }

    private void StartTurn()
    {
        DeployedFromMoves = false;
        _removedCars = 0;
        if (MoveController.Moves > 0)
            AskTutorial(static (tutorial, next) => tutorial.OnNewMove(next), () => BringMoveCar(OnCarShown));
        else if (Board.Instance.IsOutOfSpace())
            OnOutOfSpace();
        else
            GameController.ShowNoMoreMoves(OnKeepPlaying, OnCloseAddMove);
    }

    private void OnCloseAddMove() => AdsHelper.OnOutOfMoves(() => this.OrNull()?.OnShowNoMoreMovesCallback());

    /// <summary>No more moves are to be had: the level is lost.</summary>
    public void OnShowNoMoreMovesCallback() => OnLose(LoseDelayTime);

    private void OnKeepPlaying(int moves)
    {
        LuckyRatioController.OnBuyMoreMoves();
        PlayOn(moves);
    }

    /// <summary>Moves for a video are no purchase, and leave the player's luck as it is.</summary>
    public void OnWatchAds(int moves)
    {
        // They come when the bought ones are used up.
        OnMovesPaid(0, 0);
        PlayOn(moves);
    }

    private void PlayOn(int moves)
    {
        MoveController.Moves += moves;
        HighlightAddMove();
        EndLevelData.ExtraMoves += moves;
        StartTurn();
    }

    private void OnCarShown()
        => ExplainFirstJoker(() => AskTutorial(static (tutorial, next) => tutorial.OnShowCarFinished(next), OnStartMove));

    private void OnStartMove()
        => Board.Instance.OnStartMove(() => AskTutorial(static (tutorial, next) => tutorial.OnStartMove(next), OnMoveStarted));

    private void OnMoveStarted()
    {
        if (Board.Instance.IsOutOfSpace())
        {
            OnOutOfSpace();
            return;
        }
        SetInteractable(true);
        InitIdle();
        MainGameEvent.Broadcast(MainGameEventID.MoveStarted);
        CoachAfterWrongPlaces();
    }

    /// <summary>More moves would be of no use, so none are offered.</summary>
    private void OnOutOfSpace()
    {
        PayBackMoves();
        GameController.ShowOutOfSpace(() => OnLose(LoseDelayTime));
    }

    private void OnCarRemoved(Car car, CarRemovedType removedType) => _removedCars++;

    /// <summary>The board settles for other reasons than a deploy, too.</summary>
    private void OnBoardUpdateFinished()
    {
        if (!_isDeployed)
            return;
        _isDeployed = false;
        OnNewMove();
        ShowCombo(_removedCars);
        JudgePlace(_deployedCar);
        UpdateNextMoveCars();
        Board.OnTurnFinished();
        _targetController.WaitCollecting(GoOn);
    }

    private void GoOn() => WhenNothingIsInFront(() =>
    {
        if (_targetController.Finished)
        {
            OnWin();
            return;
        }
        _isTurnUnderWay = false;
        StartTurn();
    });

    /// <summary>
    /// Neither what is said at the start of a level nor its end comes up in front of what the player has opened, unless the window is
    /// closing, and never once he has given up.
    /// </summary>
    public void WhenNothingIsInFront(Callback callback)
    {
        if (_isGivenUp)
            return;
        if (Game.Current.IsQuitting)
            callback();
        else if (IsInFront<ISettingInGame>() || IsInFront<IConfirmRestart>() || IsInFront<IBuyLiveIngame>() || IsInFront<IReward>())
            DelayCall(PopupWaitTime, () => WhenNothingIsInFront(callback));
        else
            callback();
    }

    /// <summary>Also while it closes: its answer may open the next one.</summary>
    private static bool IsInFront<T>() where T : class, IPopup
        => PanelHelper.IsOpen<T>() || PanelHelper.GetInstance<T>(autoSpawn: false) is { gameObject.ActiveSelf: true };
}
