using System;

namespace Nimbril;

/// <summary>
/// Declares a kind of entity. It stands on the operation of <see cref="Board"/> that makes the kind from its token in a level's
/// text; write that in the kind's own file, and it is found.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class KindAttribute(EntityType entityType) : Attribute
{
    internal const string DefaultCharacter = "warden";

    public EntityType EntityType { get; } = entityType;

    /// <summary>What it counts for.</summary>
    public TargetType Goal { get; init; } = TargetType.None;

    /// <summary>For a goal that counts not the thing itself but what grows on it.</summary>
    public EntityType Fruit { get; init; } = EntityType.None;

    /// <summary>The drawing that stands for the goal; by default the thing as it lies on the board.</summary>
    public string? Icon { get; init; }

    /// <summary>Who speaks for the goal, as their drawings are called.</summary>
    public string Character { get; init; } = DefaultCharacter;

    /// <summary>The only colour that it comes in: matches of other colours do nothing to it.</summary>
    public EntityColor Color { get; init; } = EntityColor.None;

    /// <summary>It goes at the first hit, and the boosters have demonstrations that show it.</summary>
    public bool IsTarget1Hit { get; init; }

    /// <summary>The <see cref="GoalRules"/> that its goal adds to the play.</summary>
    public Type? Rules { get; init; }
}
