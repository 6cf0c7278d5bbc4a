namespace Nimbril;

/// <content>The touches of the board, and the car that goes in.</content>
public sealed partial class MainGame
{
    private DeployController? _deployController;
    private Car? _deployedCar;

    /// <summary>The last deploy spent a move.</summary>
    public bool DeployedFromMoves { get; private set; }

    /// <summary>All that were spent in this level.</summary>
    public int UsedMoves { get; private set; }

    public bool OnCellPressed(int row, int column)
    {
        if (_deployController is null)
            return false;
        if (Tutorial?.OnCellPressed(row, column) == true)
            return true;
        ResetPrompts();
        if (_deployController.OnTouchPressed(row, column))
        {
            _wrongTouches = 0;
            return true;
        }
        AnswerWrongTouch(row, column);
        return false;
    }

    public bool OnCellMoved(int row, int column) => IsGuided || (_deployController?.OnTouchMoved(row, column) ?? false);

    public bool OnCellReleased(int row, int column)
        => Tutorial?.OnCellReleased(row, column) == true || (_deployController?.OnTouchReleased(row, column) ?? false);

    /// <summary>What was touched shivers, and the free deployers show where to go.</summary>
    private void AnswerWrongTouch(int row, int column)
    {
        var isTouched = false;
        Board.Instance.GetCell(row, column)?.BrowseEntities(entity =>
        {
            if (!entity.Touchable)
                return;
            entity.OnTouched();
            isTouched = true;
        });
        var isFullLane = Board.Instance.GetCell(row, column) is { HasDeployer: true, HasObject: true };
        if (!isTouched && !isFullLane)
            return;
        SoundManager.PlaySingleSound(SoundFactory.WrongTouch);
        Board.Instance.PlayHighlightDeployers();
        if (isFullLane)
            PanelHelper.ShowNoticeMessage(TextID.Lane_Full);
        else
            CountWrongTouch();
    }

    /// <summary>Sends the current car in. It spends its move when it arrives.</summary>
    public void Deploy(int row, int column, Direction direction, bool isTutorialBooster)
    {
        SoundManager.PlaySound(SoundFactory.Deploy);
        SetInteractable(false);
        StopPrompts();
        UnselectBooster(isDeploy: true);
        (_hintCell, _tutorialBooster) = (null, null);
        AskTutorial(static (tutorial, next) => tutorial.OnStartDeployCar(next), () => SendCar(row, column, direction, isTutorialBooster));
    }

    private void SendCar(int row, int column, Direction direction, bool isTutorialBooster)
    {
        var board = Board.Instance;
        _isTurnUnderWay = true;
        HasPaidMoves = false;
        if (IsSagaLevel)
            VideoAddStartMoves = 0;
        UnhighlightAll();
        if (!isTutorialBooster && SelectedBooster is not BoosterType.None and var booster)
        {
            SpendBooster(booster);
            LuckyRatioController.OnUseBooster();
        }
        DeployedFromMoves = (_moveCar.SourceType != MoveCarSourceType.Booster || _isUseBoosterWithMove) && !isTutorialBooster;
        TrackDeploy(row, column);
        board.OnDeployCar(direction);
        Car.OnDeployCar(_moveCar.CarType);
        EffectHelper.Create(EffectFactory.Instance?.GetDeploy(_moveCar.CarType.ToSpecialCarType()), MoveController.CarPosition)
            ?.ShowAboveInterface();
        MoveController.Deploy(board.GetCell(row, column)!.Position, () =>
        {
            if (DeployedFromMoves)
            {
                MoveController.Moves--;
                UsedMoves++;
            }
            var carType = _moveCar.CarType;
            _moveCar = new MoveCarData();
            _isDeployed = true;
            board.GetCell(row, column)!.GetDeployer()?.PlaySquash();
            _deployedCar = PutCar(row, column, direction, carType);
        });
    }

    /// <summary>Null for a special car.</summary>
    private static Car? PutCar(int row, int column, Direction direction, CarType carType)
    {
        var board = Board.Instance;
        switch (carType)
        {
            case CarType.Joker: board.CreateJoker(row, column, direction, isInfo: false); return null;
            case CarType.Clown: board.CreateClown(row, column, direction, isInfo: false); return null;
            case CarType.PoliceCar: board.CreatePoliceCar(row, column, direction, isInfo: false); return null;
        }
        var car = board.CreateCar(row, column, carType.GetEntityColor(), direction, isInfo: false);
        car.PlayDeploy();
        return car;
    }

    private void SetInteractable(bool interactable) => Interactable = Board.Instance.Interactable = interactable;
}
