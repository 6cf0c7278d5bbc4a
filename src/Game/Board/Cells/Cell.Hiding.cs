namespace Nimbril;

/// <content>Covers that hide what stands below them.</content>
public sealed partial class Cell
{
    /// <summary>For a cover over everything, containers too.</summary>
    public EntityHideController CreateEntityHideController()
    {
        if (GetEntityAbove(EntityType.Container) is not { } container)
            return HideObject();
        container.Hide();
        return new EntityHideController { Entity = container };
    }

    /// <summary>A vehicle is held as long as it is hidden, and hidden with what else holds it.</summary>
    public EntityHideController HideObject()
    {
        if (Object is not { } hidden)
            return new EntityHideController();
        hidden.SetLayoutEnabled(false);
        hidden.Hide();
        if (hidden is not Vehicle vehicle)
            return new EntityHideController { Entity = hidden };
        vehicle.IncreaseMoveDisabled();
        vehicle.IncreaseMatchDisabled();
        return new EntityHideController
        {
            Entity = hidden,
            Vehicle = vehicle,
            Locker = HideAbove(EntityType.Locker),
            Sleeper = HideAbove(EntityType.Sleeper),
            Virus = HideAbove(EntityType.Virus),
            Ice = HideAbove(EntityType.Ice),
        };
    }

    private Entity? HideAbove(EntityType type)
    {
        var cover = GetEntityAbove(type);
        cover?.Hide();
        return cover;
    }
}
