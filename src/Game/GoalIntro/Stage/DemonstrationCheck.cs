using System;
using Engine;

namespace Nimbril;

/// <summary>Every goal has an info button, so it needs a script.</summary>
internal sealed class DemonstrationCheck : ICheck
{
    public void Run()
    {
        foreach (var goal in Enum.GetValues<TargetType>())
        {
            var kind = goal.GetEntityType();
            if (kind != EntityType.None && Info.CreateInfo(goal) is null)
                Log.Error($"The goal {goal} has no demonstration: no script is marked [Demonstrates(EntityType.{kind})].");
        }
    }
}
