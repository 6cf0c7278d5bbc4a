namespace Nimbril;

/// <summary>What a cover has hidden in its cell: a container, or an object with what holds it.</summary>
public sealed class EntityHideController
{
    public Entity? Entity { get; init; }

    public Vehicle? Vehicle { get; init; }

    public Entity? Locker { get; init; }

    public Entity? Sleeper { get; init; }

    public Entity? Virus { get; init; }

    public Entity? Ice { get; init; }

    public bool Showed { get; private set; }

    /// <summary>A vehicle that isn't enabled shows, but its cover still holds it.</summary>
    public void Show(bool vehicleEnabled)
    {
        Showed = true;
        Entity?.Show();
        if (Vehicle is null)
            return;
        if (vehicleEnabled)
            Release();
        Locker?.Show();
        Sleeper?.Show();
        (Sleeper as IStartAfterLayout)?.OnStart();
        Virus?.Show();
        Ice?.Show();
    }

    /// <summary>The cover lets go of the vehicle.</summary>
    public void Release()
    {
        Vehicle?.DecreaseMoveDisabled();
        Vehicle?.DecreaseMatchDisabled();
    }
}
