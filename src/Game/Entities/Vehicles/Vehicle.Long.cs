using Engine;

namespace Nimbril;

/// <content>For vehicles that are two cells long: they stand in the front one, and their body fills the one behind.</content>
public abstract partial class Vehicle
{
    private EntityItem? _body;

    /// <summary>The picture's middle lies between the two cells.</summary>
    public void UpdateLongVehicleSpritePosition(SpriteRenderer? renderer = null)
    {
        if ((renderer ?? VehicleRenderer) is { } shown)
            shown.transform.LocalPosition = _direction.Reverse().GetDeltaPosition(Configs.BoardCellSize / 2);
    }

    /// <summary>From now on the vehicle takes the cell behind it too, wherever it stands.</summary>
    protected void CreateBody()
    {
        _body = gameObject.AddComponent<EntityItem>();
        _body.Construct(Type, Target, null);
        _body.SkipSetSorting = true;
        AddBodyToCell(_body);
    }

    public override void RemoveFromCell()
    {
        base.RemoveFromCell();
        _body?.RemoveFromCell();
    }

    public override void AddToCell(Cell cell)
    {
        base.AddToCell(cell);
        AddBodyToCell(_body);
    }

    /// <summary>Turned or teleported with its back to something, it does without that cell until it has moved on.</summary>
    public void AddBodyToCell(Entity? body)
    {
        if (body is null || Cell is not { } cell || _board.GetNeighbourCell(cell, _direction.Reverse()) is not { HasObject: false } behind)
            return;
        behind.Add(body);
        SetSortingOrder(SortingOrders.GetObject(System.Math.Max(cell.Row, behind.Row)));
    }

    protected void TurnLongVehicle()
    {
        UpdateLongVehicleSpritePosition();
        if (_body is null || Cell?.Object != this)
            return;
        _body.RemoveFromCell();
        AddBodyToCell(_body);
    }
}
