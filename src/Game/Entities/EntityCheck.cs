using System;
using System.Linq;
using Engine;

namespace Nimbril;

/// <summary>Every goal has a kind and an icon, and every kind that a level may name has a creator.</summary>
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
        foreach (var goal in Enum.GetValues<TargetType>())
        {
            if (goal.GetEntityType() == EntityType.None)
                Log.Error($"No kind counts for the goal {goal}: name it in a [Kind].");
            else if (UIFactory.Instance!.GetTarget(goal) is null)
                Log.Error($"The goal {goal} has no icon.");
        }
        foreach (var kind in Enum.GetValues<EntityType>().Except(_withoutToken).Where(static kind => !EntityHelper.CanCreate(kind)))
            Log.Error($"The kind {kind} has no creator: no operation of the board is marked [Kind(EntityType.{kind})].");
    }
}
