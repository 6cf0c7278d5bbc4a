using System.Numerics;
using Nimbril;

namespace MatchThree;

public readonly record struct TargetItemData(ItemType Type, int Total);

/// <summary>Counts for one goal. What is collected may be shown later, and the goal is met by what is shown.</summary>
public sealed class TargetItemController
{
    private readonly TargetController _targetController;

    public TargetItemController(TargetController controller, TargetItemData goal, TargetItem display)
    {
        (_targetController, ItemType, Total, Displayitem) = (controller, goal.Type, goal.Total, display);
        display.Construct(goal.Type);
        Reset();
    }

    public ItemType ItemType { get; }
    public int Total { get; }
    public TargetItem Displayitem { get; }
    public Vector3 TargetPosition => Displayitem.transform.Position;

    /// <summary>Still to collect.</summary>
    public int Current { get; private set; }

    /// <summary>What is shown of that.</summary>
    public int UICurrent { get; private set; }

    public void Reset()
    {
        Current = UICurrent = Total;
        Displayitem.Reset(Total);
    }

    public void OnStartCollectTarget() => Current = int.Max(0, Current - 1);

    public void OnEndCollectTarget()
    {
        if (UICurrent == 0)
            return;
        Displayitem.SetNumber(--UICurrent);
        if (UICurrent > 0)
            return;
        Displayitem.SetFinished(true);
        SoundManager.PlaySound(Config.FindSound("goal"));
        EffectManager.CreateEffect(TargetPosition, EffectType.CheckPass);
        _targetController.OnTargetFinished();
    }
}
