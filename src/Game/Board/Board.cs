using System.Collections.Generic;
using Engine;

namespace Nimbril;

/// <summary>
/// The board of a level: cells with what stands on them, deployers at the edge, cars. It is loaded once, lays itself
/// out, and then settles after every deploy. The level controller drives it.
/// </summary>
public sealed partial class Board : BaseBoard<Cell>, ITapListener
{
    private static readonly PerGame<Board?> _instance = new();

    private readonly List<Deployer> _deployers = [];
    private readonly List<Car> _cars = [];
    private MainGame _mainGame = null!;
    private TargetType _targetType = TargetType.None;
    private State _currentState;

    public enum State
    {
        /// <summary>Nothing is loaded.</summary>
        None = 0,

        /// <summary>Loading and laying out.</summary>
        Layout,

        /// <summary>Being played.</summary>
        Active,
    }

    /// <summary>The board of the running level.</summary>
    public static Board Instance => _instance.Value!;

    public State CurrentState
    {
        get => _currentState;
        set => _currentState = value;
    }

    public IReadOnlyList<Deployer> Deployers => _deployers;

    public IReadOnlyList<Car> Cars => _cars;

    /// <summary>A hand shown at the last column has to be mirrored: there is no room beside the board.</summary>
    public bool IsFlipHand(Cell cell) => (Context.CameraWidth - _width) / 2 <= MinHandRoom && cell.Column == _columns - 1;

    protected override void OnCreated()
    {
        _instance.Value = this;
        _createEntityParams.Board = this;
        _createEntityParams.Params = _params;
    }

    protected override void OnStarted()
    {
        MainGameEvent.AddListener<Car, CarRemovedType>(MainGameEventID.CarRemoved, OnCarRemoved);
        _isGarageEnabled = GamePrefs.GarageEnabled;
    }

    private void OnCarRemoved(Car car, CarRemovedType removedType)
    {
        if (car.Color != EntityColor.None)
        {
            RemoveColor(car.Color);
            GetMatchingHelper(car.Color).Remove(car);
        }
        _cars.Remove(car);
    }

    public void DelayCall(float delay, Callback? callback) => _mainGame.DelayCall(delay, callback);

    public void OnPlay(bool isTutorial)
    {
        _currentState = State.Active;
        _playTime = Clock.Time;
        // It may have opened with this level.
        _isGarageEnabled = _mainGame.HasGarage;
        BrowseEntities(entity => entity.OnPlay(isTutorial));
    }

    public void OnTutorialFinished() => BrowseEntities(static entity => entity.OnTutorialFinished());

    private void BrowseEntities(Callback<Entity> callback) => BrowseCells(cell =>
    {
        cell.BrowseEntities(callback);
        return true;
    });
}
