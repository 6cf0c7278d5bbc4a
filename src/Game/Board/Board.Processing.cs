namespace Nimbril;

/// <content>
/// Settling. Whenever a cell changes: vehicles move, matches are applied, objects take their turn, until a whole pass
/// changes nothing.
/// </content>
public sealed partial class Board
{
    private readonly TaskList _onStartMoveTasks = new();
    private readonly TaskList _onCheckMatchingFinishedTasks = new();
    private readonly TaskList _onFinishedTasks = new();
    private readonly TaskList _onFinished2Tasks = new();
    private readonly SequenceMoveController _carMoveController = new();
    private bool _isPaused;
    private bool _isDirtyProcess;
    private bool _isProcessing;
    private bool _checkMatchingWaitList;
    private bool _checkCarMoveController;
    private bool _isCheckFinished;
    private bool _isDirtyOnFinished;

    /// <summary>While paused nothing new begins; a run under way goes on.</summary>
    public bool Paused
    {
        get => _isPaused;
        set => _isPaused = value;
    }

    public bool Processing => _isProcessing;

    public void SetDirty() => _isDirtyProcess = true;

    /// <summary>At the start of every turn, before the player may deploy.</summary>
    public Board AddTaskOnStartMove(Callback<Callback> task, int priority) => Add(_onStartMoveTasks, task, priority);

    /// <summary>Each time no match is left.</summary>
    public Board AddTaskOnCheckMatchingFinished(Callback<Callback> task, int priority)
        => Add(_onCheckMatchingFinishedTasks, task, priority);

    /// <summary>Once a deploy, when its first run reaches the end; the task tells whether it changed the board.</summary>
    public Board AddTaskOnFinished(Callback<Callback<bool>> task, int priority) => Add(_onFinishedTasks, done => task(isDirty =>
    {
        _isDirtyOnFinished |= isDirty;
        done();
    }), priority);

    /// <summary>
    /// At the end of every run, just before the board says that it has settled: for what moves or opens then, as the next car
    /// waits for it.
    /// </summary>
    public Board AddTaskOnFinished2(Callback<Callback> task, int priority) => Add(_onFinished2Tasks, task, priority);

    private Board Add(TaskList tasks, Callback<Callback> task, int priority)
    {
        tasks.Add(task, priority);
        return this;
    }

    public void OnStartMove(Callback? callback)
    {
        _isProcessing = true;
        _onStartMoveTasks.Exec(() =>
        {
            _isProcessing = false;
            callback?.Invoke();
        });
    }

    /// <summary>No deployer is free.</summary>
    public bool IsOutOfSpace()
    {
        foreach (var deployer in _deployers)
        {
            if (deployer.Cell is { HasObject: false })
                return false;
        }
        return true;
    }

    /// <summary>A deploy begins; its car is not there yet.</summary>
    public void OnDeployCar(Direction direction)
    {
        _isCheckFinished = true;
        StopHighlightDeployers();
        _carMoveController.SetDeployDirection(direction);
    }

    /// <summary>Tells everything on the board.</summary>
    public static void OnTurnFinished() => MainGameEvent.Broadcast(MainGameEventID.TurnFinished);

    protected override void OnFrame()
    {
        if (_isPaused)
            return;
        NoticeTouch();
        if (_checkMatchingWaitList)
        {
            if (!_matchingWaitList.IsDone())
                return;
            _checkMatchingWaitList = false;
            DoProcess();
        }
        else if (_checkCarMoveController)
        {
            if (!_carMoveController.Finished)
                return;
            _checkCarMoveController = false;
            DoProcess();
        }
        else if (!_isProcessing)
        {
            if (_isDirtyProcess)
                DoProcess();
            else
                UpdateInput();
        }
    }

    private void DoProcess()
    {
        if (!_matchingWaitList.IsDone())
        {
            _checkMatchingWaitList = true;
            return;
        }
        if (!_carMoveController.Finished)
        {
            _checkCarMoveController = true;
            return;
        }
        (_isDirtyProcess, _isProcessing) = (false, true);
        _carMoveController.TryMove(isMoved =>
        {
            if (isMoved)
                Car.ResetSound();
            CheckMatchings();
        });
    }

    /// <summary>No match is left.</summary>
    public void OnCheckMatchingFinished() => _onCheckMatchingFinishedTasks.Exec(() =>
    {
        if (_isDirtyProcess)
            DoProcess();
        else
            CheckTargets(isDirty =>
            {
                if (isDirty)
                    DoProcess();
                else
                    OnFinished();
            });
    });

    private void OnFinished()
    {
        if (!_isCheckFinished)
        {
            OnFinishedCallback();
            return;
        }
        _isCheckFinished = false;
        _onFinishedTasks.Exec(() =>
        {
            var isDirty = _isDirtyOnFinished;
            _isDirtyOnFinished = false;
            if (isDirty)
                DoProcess();
            else
                OnFinishedCallback();
        });
    }

    private void OnFinishedCallback() => _onFinished2Tasks.Exec(() =>
    {
        if (_removeColorEnabled)
            UpdateColor();
        _isProcessing = false;
        MainGameEvent.Broadcast(MainGameEventID.BoardUpdateFinished);
    });
}
