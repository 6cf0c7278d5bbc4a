using System.Globalization;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

public sealed class FoldingBarrier : BaseBarrier
{
    public override EntityType Type => EntityType.FoldingBarrier;

    public override int Score => Configs.FoldingBarrierScore;
}

public static partial class Configs
{
    public const int FoldingBarrierScore = 300;
}

/// <summary>A band that blocks its cells. Its box shows how many hits it still needs, and at last a tick and a green light.</summary>
public sealed class FoldingBarrierController : SegmentedBarrierController
{
    public const float ZoomDuration = 0.5f;

    private static readonly FloatDiagram _zoomDiagram = new(0, 1, 0.5f, 2, 1, 1);

    private WorldText Number => GetComponentInChildren<WorldText>()!;

    public void Construct(int row, int column, Direction direction, int length)
    {
        Construct<FoldingBarrier>(row, column, direction, length);
        ShowNumber();
    }

    private void ShowNumber() => Number.Text = Length > 0 ? Length.ToString(CultureInfo.InvariantCulture) : "";

    protected override void OnShortened()
    {
        ShowNumber();
        Pop(Number.gameObject.GetParent());
        if (Length > 0)
            return;
        if (Direction == Direction.Down)
            SetSortingOrder(SortingOrders.GetObject(Head.Row) + 2);
        gameObject.GetChildBFS("Tick", includeInactive: true)!.SetActive(true);
        var led = gameObject.GetChildBFS("Led")!;
        led.SetSprite(EntityFactory.Instance!.FoldingBarrierGreenLed);
        Pop(led);
    }

    private static void Pop(GameObject part) => part.PlayAction(Scale.Create(part, _zoomDiagram, ZoomDuration));
}
