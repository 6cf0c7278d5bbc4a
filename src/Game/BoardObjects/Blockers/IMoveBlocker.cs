namespace Nimbril;

/// <summary>
/// Something on a cell that takes part in drives: a vehicle that reaches it may have to stop there and is handed over
/// to it. Drives ask with the vehicle, previews with the kind of car that would drive.
/// </summary>
public interface IMoveBlocker
{
    Entity Entity { get; }

    /// <summary>Whether the vehicle stops here and is handed over.</summary>
    bool IsBlock(Vehicle vehicle);

    bool IsBlock(SpecialCarType specialCarType, Direction direction);

    /// <summary>Whether a special car that ends here ends its whole move and does what it came for.</summary>
    bool IsForceStop(SpecialCarType specialCarType);

    /// <summary>Whether a car that ends here can't match.</summary>
    bool IsDisableMatching();

    /// <summary>Acts on the vehicle that has arrived, and calls back exactly once, also when it does nothing.</summary>
    void OnVehicleEntered(Vehicle vehicle, Callback callback);

    /// <summary>For previews: from where and in which direction the car goes on; null when its move ends here.</summary>
    BaseCell? GetNextStartCell(ref Direction nextDirection);
}

/// <summary>A blocker that sends vehicles to the cell of its partner.</summary>
public interface ITeleporter : IMoveBlocker
{
    /// <summary>Something stands on its own cell.</summary>
    bool HasObject();

    /// <summary>The partner's cell while nothing stands there.</summary>
    BaseCell? TeleportCell { get; }

    /// <summary>The joker that entered has become this car.</summary>
    void OnJokerChanged(Car car);
}
