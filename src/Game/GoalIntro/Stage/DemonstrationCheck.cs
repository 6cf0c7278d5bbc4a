using System;
using Engine;

namespace Nimbril;

/// <summary>Every goal has an info button, so it needs a script, and every script can begin.</summary>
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
        // Each names what it lacks as it begins.
        GameObject.CreateRect("Canvas").With<Canvas>();
        new GameObject("Camera").With<Camera>().With<DesignCamera>();
        foreach (var script in Info.CreateAll())
        {
            Info.Play(script, null);
            script.Skip();
        }
    }
}
