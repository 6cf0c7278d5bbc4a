using Engine;

namespace Nimbril;

/// <content>For vehicles that are two cells long: they stand in the front one, and their body fills the one behind.</content>
public abstract partial class Vehicle
{
    /// <summary>The picture's middle lies between the two cells.</summary>
    public void UpdateLongVehicleSpritePosition(SpriteRenderer? renderer = null)
    {
        if ((renderer ?? VehicleRenderer) is { } shown)
            shown.transform.LocalPosition = _direction.Reverse().GetDeltaPosition(Configs.BoardCellSize / 2);
    }

    protected EntityItem CreateBody()
    {
        var body = gameObject.AddComponent<EntityItem>();
        body.Construct(Type, Target, null);
        body.SkipSetSorting = true;
        AddBodyToCell(body);
        return body;
    }

    /// <summary>Turned or teleported with its back to something, it does without that cell until it has moved on.</summary>
    public void AddBodyToCell(Entity? body)
    {
        if (body is null || Cell is not { } cell || _board.GetNeighbourCell(cell, _direction.Reverse()) is not { HasObject: false } behind)
            return;
        behind.Add(body);
        SetSortingOrder(SortingOrders.GetObject(System.Math.Max(cell.Row, behind.Row)));
    }

    protected void TurnLongVehicle(Entity? body)
    {
        UpdateLongVehicleSpritePosition();
        if (body is null || Cell?.Object != this)
            return;
        body.RemoveFromCell();
        AddBodyToCell(body);
    }
}
