using System;
using Engine;

namespace Nimbril;

/// <summary>Drives straight on whatever stands there, damages each cell that it crosses, and leaves the board.</summary>
public sealed partial class PoliceCar : Vehicle
{
    private const float EffectEndTime = 0.3f;
    private const float SirenDelay = 0.5f;
    private const int InfoOrder = 1000;

    private MoveDamageController? _moveDamageController;
    private int _grassIndex = -1;
    private GameObject? _moveEffect;
    private float _damageDelayTime;
    private bool _isDeployMove = true;

    public override EntityType Type => EntityType.PoliceCar;

    public override TripleSprite? Sprites => EntityFactory.Instance!.PoliceCars;

    public override float DeployTime => MainGameConfig.Instance!.SpecialCarDeployTime;

    public override float ExitTime => Math.Max(MainGameConfig.Instance!.CarExitTime, _damageDelayTime);

    public override float Speed => MainGameConfig.PoliceCarSpeed;

    /// <summary>It keeps above the rows that it crosses.</summary>
    public override void SetSortingOrder(int sortingOrder)
    {
        if (InfoOnly)
            base.SetSortingOrder(sortingOrder + InfoOrder);
    }

    public override bool IsBlockedByCell(Cell? cell) => false;

    /// <summary>What stands there keeps its place, until it is hit.</summary>
    public override void AddToCell(Cell cell)
    {
        if (cell.HasObject)
            Cell = cell;
        else
            base.AddToCell(cell);
    }

    public override void GetMoveInCurveAndTime(bool isDeploy, bool isBack, out Curve curve, out float time)
        => GetMoveOutCurveAndTime(isDeploy, out curve, out time);

    public override void GetMoveOutCurveAndTime(bool isDeploy, out Curve curve, out float time)
    {
        var config = MainGameConfig.Instance!;
        curve = isDeploy ? config.PoliceCarDeployMoveCurve : config.PoliceCarMoveCurve;
        time = config.PoliceCarMoveTime;
    }

    protected override void OnStarted()
    {
        StartLamp();
        if (InfoOnly)
        {
            SetMaskEnabled(true);
            _isDeployMove = false;
            return;
        }
        _moveDamageController ??= new MoveDamageController(this, DamageCell);
        if (Cell is not { } cell)
            return;
        PlayEffect(EffectFactory.Instance?.PutSpecialCar, cell.Position);
        ShowSiren();
        if (cell.HasGrass)
            _grassIndex = 0;
    }

    public override void OnStartMove()
    {
        if (_isDeployMove)
            DelayCall(SirenDelay, static () => SoundManager.PlaySound(SoundFactory.PoliceCarMove));
        else
            SoundManager.PlaySound(SoundFactory.PoliceCarMove);
        _isDeployMove = false;
        PlayMoveEffect();
        if (InfoOnly)
            _moveEffect?.SetMaskEnabled(true);
        else
            DamageInfo.DamageId++;
    }

    public override bool TryMoveTo(float delay, Cell? nextCell, IMoveBlocker? moveBlocker, Callback? callback)
    {
        (_moveDamageController ??= new MoveDamageController(this, DamageCell)).StartMove();
        return base.TryMoveTo(delay, nextCell, moveBlocker, callback);
    }

    public override void UpdateMove()
    {
        base.UpdateMove();
        _moveDamageController?.UpdateMove();
        if (_damageDelayTime > 0)
            _damageDelayTime -= Clock.DeltaTime;
    }

    /// <summary>Once it has met grass, it sows what it has crossed since.</summary>
    private void DamageCell(Cell cell)
    {
        ShowHit(cell);
        _damageDelayTime = Math.Max(_damageDelayTime, cell.OnDamaged(DamageType.PoliceCar, DamageInfo.SharedDamageOwner(this)));
        if (_grassIndex < 0)
        {
            if (cell.HasGrass)
                _grassIndex = 0;
        }
        else if (cell.EnableToAdd(EntityType.Grass))
        {
            Grass.Plant(cell, _grassIndex++, DamageType.PoliceCar);
        }
    }

    public static void ShowSiren() => EffectHelper.Create(EffectFactory.Instance?.Siren, Board.Instance.transform.Position);

    /// <summary>Call it before the cell is damaged.</summary>
    public static void ShowHit(Cell cell)
    {
        if (cell.Object is not (null or PoliceCar))
            EffectHelper.Create(EffectFactory.Instance?.PoliceHit, cell.Position);
    }

    public override void TeleportTo(Cell cell, Direction direction)
    {
        StopMoveEffect();
        base.TeleportTo(cell, direction);
    }

    public override void OnExit(Cell cell, Callback? callback)
    {
        SetMaskEnabled(true);
        base.OnExit(cell, callback);
    }

    public override void OnExited()
    {
        StopMoveEffect();
        base.OnExited();
    }

    public void PlayMoveEffect() => _moveEffect = _moveEffect.OrNull() ?? CreateMoveEffect(EffectFactory.Instance?.PoliceCarMove);

    public void StopMoveEffect() => StopMoveEffect(ref _moveEffect, EffectEndTime);
}
