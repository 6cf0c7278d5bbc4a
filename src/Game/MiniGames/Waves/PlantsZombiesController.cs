using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Engine;
using Nimbril.Actions;

namespace Nimbril.MiniGames;

/// <summary>
/// The parade: locked cars come in from the left in waves and move on after each turn, unless the player has hit some.
/// The level is lost when they would cross the stop line before the last wave has come.
/// </summary>
[LevelPolicy(LevelType.PlantsZombies)]
internal sealed partial class PlantsZombiesController(MainGame mainGame) : MiniGameController(mainGame)
{
    /// <summary>This many columns are filled at the start.</summary>
    public const int InitWave = 3;

    /// <summary>Nothing holds the parade back before it fills this many columns.</summary>
    public const int MinColumn = 3;

    /// <summary>Seconds a column.</summary>
    public const float MoveDuration = 0.2f;

    /// <summary>The rows between the deployers, from row 1.</summary>
    private const int LaneCount = BoardHeight - 2;

    /// <summary>The one before the stop line.</summary>
    private const int LastColumn = BoardWidth - 2;

    private const int TaskPriority = 1000;
    private const float Pause = 0.5f;

    private readonly List<MoveBlocker> _moveBlockers = [];
    private Queue<string> _waves = new();
    private int _totalWave;
    private bool _isDamaged;

    public override Vector2 BoardOffset => new(Board.CellSize / 2, 0);

    public override int LeastWideCells => BoardHeight;

    public int SpawnedWaveCount
    {
        get;
        private set
        {
            field = value;
            ShowWavesLeft();
            if (WaveFinished)
                _moveBlockers.ForEach(static blocker => blocker.Construct(Direction.None));
        }
    }

    public bool WaveFinished => SpawnedWaveCount >= _totalWave;

    public override TextID? Rules => TextID.Waves_How_To_Play;

    protected override TextID Title => TextID.Waves_Name;

    protected override Sprite? Icon => IconWaves.Picture;

    private static Board Board => Board.Instance;

    public override void Init()
    {
        base.Init();
        _waveText = Config.WaveTextPrefab.Copy(Board.transform);
        MainGameEvent.AddListener(MainGameEventID.BoardLoaded, OnBoardLoaded);
        MainGameEvent.AddListener(MainGameEventID.MoveStarted, OnMoveStarted);
        MainGameEvent.AddListener<List<Car>>(MainGameEventID.Matching, _ => OnDamaged());
        MainGameEvent.AddListener<Car, CarRemovedType>(MainGameEventID.CarRemoved, (_, removedType) =>
        {
            if (removedType == CarRemovedType.DestroyedBySpecialCar)
                OnDamaged();
        });
        Board.AddTaskOnFinished(OnTurnFinished, TaskPriority);
    }

    /// <summary>The rules are told first until the player has won once.</summary>
    public override void ShowStart(Callback callback)
    {
        if (LocalPrefs.WavesWinTime is not null)
            base.ShowStart(callback);
        else
            PanelHelper.ShowRules(TextID.Waves_How_To_Play, () => base.ShowStart(callback));
    }

    /// <summary>The prize and the mark lie in two files. The prize is written first, so that a kill can't take it.</summary>
    public override void AddWinRewards()
    {
        base.AddWinRewards();
        UserData.SaveLocal();
        LocalPrefs.WavesWinTime = TimeHelper.CurrentDateTime;
        Preferences.Save();
    }

    private void OnBoardLoaded()
    {
        DressBoard();
        for (var row = 1; row <= LaneCount; row++)
        {
            var blocker = Board.gameObject.Child("MoveBlocker").AddComponent<MoveBlocker>();
            blocker.Construct(Direction.Left);
            Board.Add(row, 0, blocker);
            _moveBlockers.Add(blocker);
        }
        foreach (var car in Board.Cars)
            ConveyorItem.Lock(car);
        // They exist before they come in, so that the goal and the sign never show other numbers.
        var enter = SpawnWaves(InitWave);
        Board.SetLayoutObjects(done => enter(() => MainGame.DelayCall(Pause, done)));
    }

    private void OnDamaged()
    {
        _isDamaged = true;
        FlashLeftBar();
    }

    private void OnMoveStarted()
    {
        _isDamaged = false;
        SetWarning(GetFront(BoardWidth - 1) >= LastColumn);
    }

    /// <summary>
    /// Calls back unless the level is lost. An advance may line cars up, so the board settles once more: otherwise they
    /// would match in the next turn and swallow the player's taps.
    /// </summary>
    private void OnTurnFinished(Callback<bool> done)
    {
        var front = GetFront(LastColumn);
        if (WaveFinished || (_isDamaged && front >= MinColumn - 1))
            done(false);
        else if (front >= LastColumn)
            GameOver();
        else
            Move(Math.Max(MinColumn - 1 - front, 1), () => done(true));
    }

    /// <summary>The last column up to this one in which something stands; -1 for none.</summary>
    private static int GetFront(int column)
    {
        while (column >= 0 && !GetObjects(column).Any())
            column--;
        return column;
    }

    private static IEnumerable<Entity> GetObjects(int column)
        => Enumerable.Range(1, LaneCount).Select(row => Board.GetCell(row, column)!.Object).OfType<Entity>();

    private void Move(int cellCount, Callback callback)
    {
        for (var column = LastColumn; column >= 0; column--)
        {
            foreach (var entity in GetObjects(column))
                entity.MoveToCell(Board.GetCell(entity.Cell!.Row, column + cellCount)!, MoveDuration * cellCount);
        }
        SpawnWaves(cellCount)(callback);
    }

    /// <summary>The next waves wait beyond the left edge until the result is called. It calls back when they have come in.</summary>
    private Callback<Callback> SpawnWaves(int cellCount)
    {
        var waveCount = Math.Min(_waves.Count, cellCount);
        List<Entity> newEntities = [];
        for (var column = waveCount - 1; column >= 0; column--)
        {
            var tokens = _waves.Dequeue().Split('|');
            for (var lane = 0; lane < tokens.Length; lane++)
            {
                if (tokens[lane].Length > 0)
                    newEntities.Add(Spawn(Board.GetCell(lane + 1, column)!, tokens[lane], waveCount));
            }
            SpawnedWaveCount++;
        }
        return callback =>
        {
            SoundManager.PlaySound(SoundFactory.Conveyor);
            newEntities.ForEach(entity => entity.MoveToCell(entity.Cell!, MoveDuration * waveCount));
            MainGame.DelayCall(MoveDuration * cellCount + Constants.FrameTime, () =>
            {
                newEntities.ForEach(static entity => entity.SetMaskEnabled(false));
                callback();
            });
        };
    }

    /// <summary>It waits this many cells further left.</summary>
    private static Entity Spawn(Cell cell, string token, int distance)
    {
        var entity = Board.CreateEntity(cell, token)!;
        if (entity is Car car)
            ConveyorItem.Lock(car);
        entity.SetMaskEnabled(true);
        entity.transform.Position = cell.Position - distance * Board.CellSize * Vector3.UnitX;
        return entity;
    }

    private void GameOver()
    {
        SoundManager.PlaySound(SoundFactory.GameOver);
        var front = GetObjects(LastColumn).ToList();
        Board.PlayAction(Sequence.Create(
            ToggleCallFunc.Create(0.1f, 3, isOn => front.ForEach(entity => entity.gameObject.SetActive(isOn))),
            Delay.Create(Pause),
            () => MainGame.WhenNothingIsInFront(() =>
                PanelHelper.ShowLevelMessage(TextID.Waves_Game_Over, TargetType.HelpTrain,
                    () => MainGame.OnLose(MainGame.LoseDelayTime)))));
    }
}
