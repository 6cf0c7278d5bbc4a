namespace Nimbril;

/// <summary>What a cover has hidden in its cell: a container, or an object with what holds it.</summary>
public sealed class EntityHideController
{
    public Entity? Entity { get; set; }

    public Vehicle? Vehicle { get; set; }

    public Entity? Locker { get; set; }

    public Entity? Sleeper { get; set; }

    public Entity? Virus { get; set; }

    public Entity? Ice { get; set; }

    public bool Showed { get; private set; }

    /// <summary>A vehicle that isn't enabled shows, but its cover still holds it.</summary>
    public void Show(bool vehicleEnabled)
    {
        Showed = true;
        Entity?.Show();
        if (Vehicle is null)
            return;
        if (vehicleEnabled)
        {
            Vehicle.DecreaseMoveDisabled();
            Vehicle.DecreaseMatchDisabled();
        }
        Locker?.Show();
        Sleeper?.Show();
        (Sleeper as IStartAfterLayout)?.OnStart();
        Virus?.Show();
        Ice?.Show();
    }
}
