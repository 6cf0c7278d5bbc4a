namespace Nimbril;

/// <content>Covers that hide what stands below them.</content>
public sealed partial class Cell
{
    public EntityHideController CreateEntityHideController()
    {
        var controller = new EntityHideController();
        if (GetEntityAbove(EntityType.Container) is { } container)
        {
            container.Hide();
            controller.Entity = container;
            return controller;
        }
        if (Object is not { } hidden)
            return controller;

        hidden.SetLayoutEnabled(false);
        var vehicle = hidden as Vehicle;
        vehicle?.IncreaseMoveDisabled();
        vehicle?.IncreaseMatchDisabled();
        hidden.Hide();
        controller.Entity = hidden;
        if (vehicle is null)
            return controller;

        controller.Vehicle = vehicle;
        controller.Locker = Hide(EntityType.Locker);
        controller.Sleeper = Hide(EntityType.Sleeper);
        controller.Virus = Hide(EntityType.Virus);
        controller.Ice = Hide(EntityType.Ice);
        return controller;
    }

    private Entity? Hide(EntityType type)
    {
        var cover = GetEntityAbove(type);
        cover?.Hide();
        return cover;
    }
}
