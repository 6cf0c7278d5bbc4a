using System;
using System.Collections.Generic;

namespace Nimbril;

/// <summary>What a goal adds to the play of the board. Its kind names the class as <see cref="KindAttribute.Rules"/>.</summary>
public abstract class GoalRules
{
    /// <summary>Before anything of the level is built.</summary>
    public virtual void Init(int targetCount) { }

    /// <summary>A match has been applied to the cells. True when it acts and will call back.</summary>
    public virtual bool OnMatched(IReadOnlyList<Cell> cells, Callback done) => false;

    /// <summary>Null for most goals.</summary>
    internal static GoalRules? Create(TargetType targetType)
        => EntityHelper.GetKind(targetType)?.Rules is { } rules ? (GoalRules)Activator.CreateInstance(rules)! : null;
}
