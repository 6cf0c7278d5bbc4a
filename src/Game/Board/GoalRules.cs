using System;
using System.Collections.Generic;
using Engine;

namespace Nimbril;

/// <summary>What a kind of goal adds to the play of the board. Give it its goal with <see cref="GoalAttribute"/>.</summary>
public abstract class GoalRules
{
    /// <summary>None where the thing itself, as it stands on the board, is the icon.</summary>
    public virtual Sprite? Icon => null;

    /// <summary>Before anything of the level is built.</summary>
    public virtual void Init(int targetCount) { }

    /// <summary>A match has been applied to the cells. True when it acts and will call back.</summary>
    public virtual bool OnMatched(IReadOnlyList<Cell> cells, Callback done) => false;

    /// <summary>None for most goals.</summary>
    internal static GoalRules? Create(TargetType targetType)
    {
        foreach (var (type, attribute) in Game.Current.Types.With<GoalAttribute>())
        {
            if (attribute.TargetType == targetType)
                return (GoalRules)Activator.CreateInstance(type)!;
        }
        return null;
    }
}

[AttributeUsage(AttributeTargets.Class)]
public sealed class GoalAttribute(TargetType targetType) : Attribute
{
    public TargetType TargetType { get; } = targetType;
}
