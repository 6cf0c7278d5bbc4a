/*
 * An entry point for cars, with an arrow, a pressed look and an idle pulse. Construct sets the
 * direction, on which the picture and IdleId depend. Pressing swaps the picture and moves the
 * icon, and release or cancel undoes both. The pulse scales the whole object instead, so it
 * doesn't disturb the icon's offset.
 */
using System.Numerics;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>Where the player's cars come in. Its arrow points the way they will drive.</summary>
public sealed class Deployer : Entity, IDeployable
{
    public const float IdleDuration = 0.25f;

    public static readonly Vector3 PressedPosition = new(0, -0.05f, 0);
    public static readonly FloatDiagram IdleDiagram = new(0, 1, 0.5f, 1.5f, 1, 1);

    private SpriteRenderer _icon = null!;
    private Direction _direction = Direction.None;
    private ActionBehaviour? _idleAction;

    protected override void OnCreate() => _icon = gameObject.GetChild("Icon")!.GetComponent<SpriteRenderer>()!;

    public void Construct(Direction direction)
    {
        _direction = direction;
        Show(isPressed: false);
    }

    public override EntityType Type => EntityType.Deployer;

    public override Direction Direction => _direction;

    public override string Serialize() => LevelData.Serialize(Type, _direction);

    /// <summary>Its place in the pulse that runs clockwise around the board.</summary>
    public int IdleId => _direction switch
    {
        Direction.Down => Cell!.Column,
        Direction.Left => 100 + Cell!.Row,
        Direction.Up => 200 - Cell!.Column,
        Direction.Right => 300 - Cell!.Row,
        _ => Cell!.Id,
    };

    /// <summary>Drawn for each direction, as the light always comes from the same side.</summary>
    private void Show(bool isPressed)
    {
        if (_direction != Direction.None)
            _icon.Sprite = EntityFactory.GetDeployer(_direction, isPressed);
    }

    public void OnPressed()
    {
        Show(isPressed: true);
        _icon.transform.LocalPosition = PressedPosition;
    }

    public void OnReleased()
    {
        Show(isPressed: false);
        _icon.transform.LocalPosition = Vector3.Zero;
    }

    public void OnCancelled() => OnReleased();

    public void PlayIdle()
    {
        // No pulse while an object stands on the cell.
        if (Cell is { HasObject: true })
            return;
        if (_idleAction.Exists())
            _idleAction.Replay();
        else
            _idleAction = this.PlayAction(Scale.Create(gameObject, IdleDiagram, IdleDuration)).SetFinishType(FinishType.None);
    }

    public void StopIdle()
    {
        if (_idleAction.Exists())
            _idleAction.Stop(forceEnd: true);
    }
}
