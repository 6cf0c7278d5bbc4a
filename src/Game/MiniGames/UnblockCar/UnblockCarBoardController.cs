using System;
using System.Collections.Generic;
using System.Numerics;
using Engine;

namespace Nimbril.MiniGames.UnblockCar;

/// <summary>Knows which cells are taken, and lets the player drag one car at a time between its neighbours.</summary>
public sealed class UnblockCarBoardController : StaticSingleton<UnblockCarBoardController>, ITouchListener
{
    /// <summary>The board is sized as if it had at least this many cells, the flower bed included.</summary>
    public const int MaxColumn = 8, MaxRow = 8;

    private const float HorizontalPadding = 0.2f;

    private readonly TouchController _touchController = new();
    private readonly List<Car> _cars = [];
    private bool[,] _hasCars = new bool[0, 0];
    private Car? _selectedCar;

    /// <summary>The edges of the band of the screen in which the board stands.</summary>
    public Transform TopTransform { get; set; } = null!;

    public Transform BottomTransform { get; set; } = null!;

    public UnblockCarBoard Board { get; private set; } = null!;
    public int RowCount => Board.RowCount;
    public int ColumnCount => Board.ColumnCount;
    public float CellSize => Board.CellSize;
    public IReadOnlyList<Car> Cars => _cars;
    public Ambulance Ambulance { get; private set; } = null!;
    public bool Interactable { get => _touchController.Interactable; set => _touchController.Interactable = value; }

    protected override void OnAwake()
        => Board = UnblockCarConfig.Instance!.BoardPrefab.Copy(transform).GetComponent<UnblockCarBoard>()!;

    protected override void OnFrame() => _touchController.Update();

    public static Ambulance CreateAmbulance(Transform parent)
    {
        var ambulance = UnblockCarConfig.Instance!.AmbulancePrefab.Copy(parent).GetComponent<Ambulance>()!;
        if (EventAssetBundle.UnblockCarAmbulance is not { } skin)
            return ambulance;
        ambulance.CarRenderer.Sprite = skin;
        if (EventAssetBundle.Halloween)
            ambulance.SetLampPosition(new(0.685f, 0.285f, 0));
        return ambulance;
    }

    public void Construct(LevelData levelData)
    {
        var fitting = Math.Min(
            (Context.CameraWidth - 2 * HorizontalPadding) / Math.Max(MaxColumn, levelData.ColumnCount + 2),
            Math.Abs(TopTransform.Position.Y - BottomTransform.Position.Y) / Math.Max(MaxRow, levelData.RowCount + 2));
        Board.Construct(levelData, Configs.BoardCellSize, Math.Min(fitting / Configs.BoardCellSize, 1));
        // In a wide window the controls need their room beside a board that is wider than high, too.
        WideArea.Show(gameObject, Vector2.Max(Board.SizeWithFrame, new Vector2(0, Board.SizeWithFrame.X)));
        _hasCars = new bool[RowCount, ColumnCount];
        _cars.Clear();
        foreach (var data in levelData.CarDatas)
        {
            var car = Board.CreateCar(data.Type);
            car.Construct(data, this);
            if (car.IsHorizontal)
                car.CarRenderer.SortingOrder += car.Row;
            Ambulance = car as Ambulance ?? Ambulance;
            _cars.Add(car);
        }
        Restart();
        _touchController.Listener = this;
    }

    public void Restart()
    {
        Array.Clear(_hasCars);
        foreach (var car in _cars)
        {
            car.Restart();
            SetHasCar(car, true);
        }
        _selectedCar = null;
    }

    public bool OnTouchPressed(Vector3 pos)
    {
        _selectedCar = _cars.Find(car => car.OnTouchPressed(pos));
        if (_selectedCar is not null)
            SetHasCar(_selectedCar, false);
        return _selectedCar is not null;
    }

    /// <summary>A restart takes the car out of the player's hand.</summary>
    public bool OnTouchMoved(Vector3 pos) => _selectedCar?.OnTouchMoved(pos) ?? false;

    public void OnTouchReleased(Vector3 pos)
    {
        if (_selectedCar is not { } car)
            return;
        _selectedCar = null;
        car.OnTouchReleased(pos);
        SetHasCar(car, true);
        CheckAmbulanceUnblocked();
    }

    public void CheckAmbulanceUnblocked()
    {
        if (Ambulance.LastColumn + CountFree(Ambulance.Row, Ambulance.LastColumn, 0, 1) == ColumnCount - 1)
            UnblockCarController.Instance!.OnAmbulanceUnblocked(Ambulance);
    }

    public void SetHasCar(Car car, bool hasCar)
    {
        for (var row = car.Row; row <= car.LastRow; row++)
        {
            for (var column = car.Column; column <= car.LastColumn; column++)
                _hasCars[row, column] = hasCar;
        }
    }

    /// <summary>How far the car's centre can go along its axis.</summary>
    public void GetClamp(Car car, out float min, out float max)
    {
        if (car.IsHorizontal)
        {
            min = GetLeft(car.Column - CountFree(car.Row, car.Column, 0, -1)) + car.Width / 2;
            max = GetRight(car.LastColumn + CountFree(car.Row, car.LastColumn, 0, 1)) - car.Width / 2;
        }
        else
        {
            min = GetBottom(car.LastRow + CountFree(car.LastRow, car.Column, 1, 0)) + car.Height / 2;
            max = GetTop(car.Row - CountFree(car.Row, car.Column, -1, 0)) - car.Height / 2;
        }
    }

    /// <summary>The free cells in a line beyond this one, up to a car or the edge.</summary>
    private int CountFree(int row, int column, int rowStep, int columnStep)
    {
        for (var count = 0; ; count++)
        {
            (row, column) = (row + rowStep, column + columnStep);
            if (row < 0 || row >= RowCount || column < 0 || column >= ColumnCount || _hasCars[row, column])
                return count;
        }
    }

    /// <summary>Onto the nearest whole cells; from exactly half-way it goes right or down.</summary>
    public void FixCarPosition(Car car)
    {
        // Without it, rounding would decide what half-way is.
        var half = CellSize / 2 + 2 * BoardBehaviour.Epsilon;
        if (car.IsHorizontal)
            car.Left = GetLeft(car.Column = GetColumn(car.Left + half));
        else
            car.Top = GetTop(car.Row = GetRow(car.Top - half));
    }

    /// <summary>Beyond the exit, out of sight.</summary>
    public Vector3 GetEndPos(Car car) => car.transform.Position with { X = Board.Right + car.Width / 2 + CellSize };

    public int GetRow(float y) => Board.GetRow(y);
    public int GetColumn(float x) => Board.GetColumn(x);
    public float GetLeft(int column) => Board.GetLeft(column);
    public float GetTop(int row) => Board.GetTop(row);
    public float GetRight(int column) => Board.GetRight(column);
    public float GetBottom(int row) => Board.GetBottom(row);
}
