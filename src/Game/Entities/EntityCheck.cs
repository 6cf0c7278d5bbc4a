using System;
using System.Linq;
using Engine;

namespace Nimbril;

/// <summary>Every goal has an icon, and every kind that a level may name has a creator.</summary>
internal sealed class EntityCheck : ICheck
{
    /// <summary>Made by other kinds, or by the play itself.</summary>
    private static readonly EntityType[] _withoutToken =
    [
        EntityType.None, EntityType.SculptureBrick, EntityType.MoveBlocker, EntityType.PizzaCarRedirecter, EntityType.EmptyObject,
        EntityType.Joker, EntityType.Clown, EntityType.PoliceCar, EntityType._Helicopter, EntityType._Spaceship, EntityType._Plane,
        EntityType._Aircraft, EntityType.Pumpkin, EntityType.SoilBomb,
    ];

    public void Run()
    {
        foreach (var goal in Enum.GetValues<TargetType>().Where(static goal => UIFactory.Instance!.GetTarget(goal) is null))
            Log.Error($"The goal {goal} has no icon.");
        foreach (var kind in Enum.GetValues<EntityType>().Except(_withoutToken).Where(static kind => !Board.CanCreate(kind)))
            Log.Error($"The kind {kind} has no creator.");
    }
}
