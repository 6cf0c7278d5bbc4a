using Engine;

namespace Nimbril;

/// <content>
/// How entities come onto a board. Each kind adds its own operation, <c>CreateCar</c> and the like, beside its class.
/// </content>
public abstract partial class BaseBoard<TCell>
{
    public virtual T CreateEntity<T>(GameObject template, int row, int column, bool hasOffset = false) where T : Entity, new()
        => CreateEntity<T>(template, row, column, null, hasOffset);

    public virtual T CreateEntity<T>(GameObject template, int row, int column, Callback<T>? awakeCallback, bool hasOffset = false)
        where T : Entity, new()
    {
        var entity = CreateObject<T>(template);
        entity.Set(row, column);
        awakeCallback?.Invoke(entity);
        Add(row, column, entity);
        if (hasOffset)
            AddOffset(entity.gameObject, template);
        return entity;
    }

    protected T CreateVehicle<T>(GameObject template, int row, int column, Direction direction, bool isInfo) where T : Vehicle, new()
    {
        var vehicle = CreateObject<T>(template);
        vehicle.SetDirection(direction);
        vehicle.InfoOnly = isInfo;
        vehicle.Set(row, column);
        Add(row, column, vehicle);
        return vehicle;
    }

    /// <summary>What runs several entities and stands in no cell itself.</summary>
    protected T CreateEntityController<T>(GameObject template) where T : Component, new() => CreateObject<T>(template);

    private T CreateObject<T>(GameObject template) where T : Component, new()
    {
        var made = template.Copy(transform);
        return made.GetComponent<T>() ?? made.AddComponent<T>();
    }
}

public sealed partial class EntityFactory
{
    /// <summary>Marks a single hole in the board.</summary>
    public GameObject BoardHole => GetTemplate("BoardHole");

    /// <summary>The board gives it its shape.</summary>
    public GameObject BoardMask => GetTemplate("BoardMask");
}
