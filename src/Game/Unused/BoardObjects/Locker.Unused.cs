namespace Nimbril;

/// <content>For whatever moves a locked vehicle all the same: the lock rides along.</content>
public sealed partial class Locker
{
    public void OnVehicleStartMove()
    {
        if (_vehicle is null)
            return;
        RemoveFromCell();
        transform.SetParent(_vehicle.transform);
    }

    public void OnVehicleMoveFinished()
    {
        if (_vehicle is not { Cell: { } cell } vehicle)
            return;
        AddToCell(cell);
        transform.SetParent(vehicle.transform.Parent);
    }
}
