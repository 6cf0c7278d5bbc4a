using Engine;

namespace Nimbril;

/// <summary>The bench of the board is three cells long: as an icon it would be a sliver.</summary>
[Goal(TargetType.CollectBench)]
internal sealed class BenchGoal : GoalRules
{
    public override Sprite? Icon => Resources.Load<Sprite>("icons/goal-bench");
}
