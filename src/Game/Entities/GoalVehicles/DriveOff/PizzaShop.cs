using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>Sends the pizza cars that drive towards it on in the direction of its blinking arrows.</summary>
public sealed class PizzaShop : Entity
{
    private const float LightTime = 0.5f;

    private GameObject _light1 = null!;
    private GameObject _light2 = null!;
    private Direction _direction = Direction.None;

    public override EntityType Type => EntityType.PizzaShop;

    public override bool IsAnchored => true;

    public override Direction Direction => _direction;

    public void Construct(Direction direction, bool isInfo)
    {
        (_direction, InfoOnly) = (direction, isInfo);
        var lights = gameObject.GetChildBFS("Lights")!;
        lights.SetAngle(direction.GetRotation());
        (_light1, _light2) = (lights.GetChildBFS("Light1")!.Hidden(), lights.GetChildBFS("Light2")!.Hidden());
        // Any later, and the changed cells would make the board move before the player has.
        if (!isInfo)
            MainGameEvent.AddListener(MainGameEventID.BoardLoaded, AddRedirecters);
    }

    public override void OnPlay(bool isTutorial)
    {
        ShowLight(isFirst: true);
        this.PlayAction(Repeat.Create(Sequence.Create(LightTime, () => ShowLight(!_light1.ActiveSelf))));
    }

    private void AddRedirecters()
    {
        _board.GetAdjacentCells(Cell!, out var left, out var up, out var right, out var down);
        AddRedirecter(left, Direction.Right);
        AddRedirecter(up, Direction.Down);
        AddRedirecter(right, Direction.Left);
        AddRedirecter(down, Direction.Up);
    }

    /// <summary>A car that comes in the shop's own direction has nowhere to turn.</summary>
    private void AddRedirecter(Cell? cell, Direction targetDirection)
    {
        if (targetDirection != _direction && CanAddRedirecter(cell))
            cell!.Add(CreateRedirecter(targetDirection));
    }

    public static bool CanAddRedirecter(Cell? cell) => cell is { ObjectBelow: null };

    public PizzaCarRedirecter CreateRedirecter(Direction targetDirection)
    {
        var redirecter = gameObject.Child("Redirecter").AddComponent<PizzaCarRedirecter>();
        redirecter.Construct(_direction, targetDirection);
        return redirecter;
    }

    private void ShowLight(bool isFirst)
    {
        _light1.SetActive(isFirst);
        _light2.SetActive(!isFirst);
    }
}
