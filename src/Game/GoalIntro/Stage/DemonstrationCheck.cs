using System;
using System.Linq;
using Engine;

namespace Nimbril;

/// <summary>Every goal has an info button, so it needs a script.</summary>
internal sealed class DemonstrationCheck : ICheck
{
    public void Run()
    {
        foreach (var goal in Enum.GetValues<TargetType>().Where(static goal => Info.CreateInfo(goal) is null))
            Log.Error($"The goal {goal} has no demonstration.");
    }
}
