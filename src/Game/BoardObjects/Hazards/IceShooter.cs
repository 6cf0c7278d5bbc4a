using System.Collections.Generic;
using System.Numerics;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>
/// Charges over two moves and with the third freezes the cars on its two sides. A hit sets it back and costs it its next step.
/// Nothing removes it.
/// </summary>
public sealed class IceShooter : Entity
{
    public const float FullAnimTime = 0.3f;
    public const float DamagedTime = 0.2f;
    public const float ShootTime = 0.5f;

    internal const string EndHalf = "EndHalf";

    private const int TaskPriority = 20;
    private const float ShotTime = 0.12f;

    private static readonly PerGame<List<IceShooter>> _iceShooters = new(() => []);

    /// <summary>The cars that it has picked in this turn.</summary>
    private readonly List<Car> _targets = [];
    private Figure _armature = null!;
    private bool _isHorizontal;
    private bool _isDamaged;

    public enum ShooterState
    {
        Empty = 0,
        Half,
        Full,
    }

    public override EntityType Type => EntityType.IceShooter;

    public ShooterState State { get; private set; }

    public override string Serialize() => LevelData.Serialize(Type, _isHorizontal);

    protected override void OnCreate() => _armature = GetComponentInChildren<Figure>()!;

    public void Construct(bool isHorizontal, bool isInfo)
    {
        (_isHorizontal, InfoOnly) = (isHorizontal, isInfo);
        gameObject.SetSprite(EntityFactory.Instance!.GetIceShooter(isHorizontal));
        SetState(ShooterState.Empty);
        if (isInfo)
            return;
        _iceShooters.Value.Add(this);
        if (HasStatic(Type))
            return;
        AddStatic(Type, static () => _iceShooters.Value.Clear());
        _board.AddTaskOnFinished2(TryShoot, TaskPriority);
    }

    /// <summary>Returns how long the change shows.</summary>
    private float SetState(ShooterState state)
    {
        State = state;
        var name = state.ToString();
        _armature.Play(name, times: state == ShooterState.Full ? -1 : 1);
        if (state != ShooterState.Half)
            return _armature.GetLength(name);
        _armature.Enqueue(EndHalf);
        return _armature.GetLength(name) + _armature.GetLength(EndHalf);
    }

    private static void TryShoot(Callback callback)
    {
        var longest = 0f;
        if (MainGame.Instance.DeployedFromMoves)
        {
            var shooters = _iceShooters.Value;
            shooters.ForEach(static shooter => shooter._targets.Clear());
            shooters.ForEach(static shooter => shooter.SetCarsToShoot());
            foreach (var shooter in shooters)
                longest = float.Max(longest, shooter.Step());
        }
        DelayCall(longest, callback);
    }

    /// <summary>A half charged one picks too, and so keeps its cars from the shooters after it.</summary>
    private void SetCarsToShoot()
    {
        if (State == ShooterState.Empty || _isDamaged)
            return;
        var first = _isHorizontal ? Direction.Left : Direction.Up;
        Pick(_board.GetNeighbourCell(Cell!, first));
        Pick(_board.GetNeighbourCell(Cell!, first.Reverse()));
    }

    /// <summary>Ice and sleep share a layer, so a sleeping car is as safe as a frozen one; so is one that a box hides.</summary>
    private void Pick(Cell? cell)
    {
        if (cell is { HasCover: false } && cell.GetCar() is { } car && cell.EnableToAdd(EntityType.Ice)
            && !_iceShooters.Value.Exists(other => other._targets.Contains(car)))
            _targets.Add(car);
    }

    /// <summary>Returns how long the board waits for it.</summary>
    private float Step()
    {
        if (_isDamaged)
        {
            _isDamaged = false;
            return 0;
        }
        switch (State)
        {
            case ShooterState.Empty:
                return SetState(ShooterState.Half);
            case ShooterState.Half:
                SetState(ShooterState.Full);
                return FullAnimTime;
            case ShooterState.Full when _targets.Count > 0:
                SoundManager.PlaySingleSound(SoundFactory.IceShooterShoot);
                _targets.ForEach(Shoot);
                SetState(ShooterState.Empty);
                return ShootTime;
            default:
                return 0;
        }
    }

    private void Shoot(Car car)
    {
        var ball = PlayEffect(EntityFactory.Instance!.IceBall)!;
        ball.MoveTo(car.Position, ShotTime, ball.Destroy);
        _board.CreateIce(car.Cell!.Row, car.Cell.Column).OnSpawned(null);
    }

    public override float OnDamaged(DamageType damageType, DamageInfo? damageInfo)
    {
        if (State == ShooterState.Empty || !damageType.IsMatchingAdjacentOrSpecialCar())
            return -1;
        _isDamaged = true;
        SetState(damageType.IsSpecialCar() ? ShooterState.Empty : State - 1);
        PlayEffect(EffectFactory.Instance!.Ice, transform.Position + new Vector3(0, 0.1f, 0));
        return DamagedTime;
    }
}
