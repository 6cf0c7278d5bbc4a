using Engine;

namespace Nimbril;

/// <summary>Turns, where its drive ends, into a car of the colour that suits the place best.</summary>
public sealed partial class Joker : Vehicle
{
    private const float StuckTime = 0.1f;
    private const float EffectEndTime = 0.5f;

    private EntityColor? _changeColor;
    private GameObject? _moveEffect;
    private bool _isChanged;

    public override EntityType Type => EntityType.Joker;

    public override int Score => Configs.JokerScore;

    public override TripleSprite? Sprites => EntityFactory.Instance!.Jokers;

    public override float DeployTime => MainGameConfig.Instance!.SpecialCarDeployTime;

    public override bool CanBeLocked(LockerSpawner spawner) => true;

    public override bool CanBeLocked(Locker2Spawner spawner) => true;

    public override bool CanBeSleeped(SleeperSpawner spawner) => true;

    public override bool CanBeFreezed(IceSpawner spawner) => true;

    protected override void OnStarted()
    {
        if (!InfoOnly)
            PlayEffect(EffectFactory.Instance?.PutSpecialCar, CellPosition);
    }

    /// <summary>Stuck, it changes where it stands.</summary>
    public override bool TryMoveTo(float delay, Cell? nextCell, IMoveBlocker? moveBlocker, Callback? callback)
    {
        if (base.TryMoveTo(delay, nextCell, moveBlocker, callback))
            return true;
        if (nextCell is not null)
            return false;
        MainGame.Instance.DelayCall(StuckTime, () => OnMoveFinished(moveBlocker, callback));
        return true;
    }

    public override void OnHitBlocker(IMoveBlocker moveBlocker, Callback callback)
    {
        if (!moveBlocker.IsForceStop(SpecialCarType.Joker))
        {
            base.OnHitBlocker(moveBlocker, callback);
            return;
        }
        if (moveBlocker.Entity.Type == EntityType.ColorChanger)
            _changeColor = moveBlocker.Entity.Color;
        OnChange(moveBlocker, callback);
    }

    public override void OnStartMove()
    {
        SoundManager.PlaySound(SoundFactory.JokerMove);
        PlayMoveEffect();
    }

    public override void OnMoveFinished() => StopMoveEffect();

    public override void OnMoveFinished(IMoveBlocker? moveBlocker, Callback? callback)
    {
        OnMoveFinished();
        if (_isChanged)
        {
            callback?.Invoke();
            gameObject.Destroy();
        }
        else if (moveBlocker is not null && !moveBlocker.IsForceStop(SpecialCarType.Joker))
        {
            callback?.Invoke();
        }
        else
        {
            OnChange(moveBlocker, () =>
            {
                callback?.Invoke();
                gameObject.Destroy();
            });
        }
    }

    private void OnChange(IMoveBlocker? moveBlocker, Callback callback)
    {
        _isChanged = true;
        SoundManager.PlaySound(SoundFactory.JokerStop);
        var cell = Cell!;
        var color = _changeColor ?? GetChangeColor(cell, _direction);
        if (color == EntityColor.None)
            color = MainGame.Instance.GetRandomColor();
        var (position, sprite) = (transform.Position, _spriteRenderer?.Sprite);
        RemoveFromCell();
        Hide();
        var car = _board.CreateCar(cell.Row, cell.Column, color, _direction, isInfo: false);
        (moveBlocker as ITeleporter)?.OnJokerChanged(car);
        Car.PlayChangeColorAction(position, sprite, _direction, EffectFactory.Instance?.JokerChange, InfoOnly, callback);
    }

    public override void TeleportTo(Cell cell, Direction direction)
    {
        StopMoveEffect();
        base.TeleportTo(cell, direction);
    }

    public override void OnExit(Cell cell, Callback? callback)
    {
        SpawnScore(0, isSmall: false);
        base.OnExit(cell, callback);
    }

    public void PlayMoveEffect() => _moveEffect ??= CreateMoveEffect(EffectFactory.Instance?.JokerMove);

    public void StopMoveEffect() => StopMoveEffect(ref _moveEffect, EffectEndTime);
}

public static partial class Configs
{
    public const int JokerScore = 50;
}
