using Engine;

namespace Nimbril;

/// <summary>A grim plant whose branch lies over a run of cells. It turns into a flower when the branch is gone.</summary>
public sealed class LockingBarrierController : SegmentedBarrierController
{
    private SpriteRenderer PlantRenderer => GetComponentInChildren<SpriteRenderer>()!;

    public void Construct(int row, int column, Direction direction, int length)
    {
        Construct<LockingBarrier>(row, column, direction, length);
        // Its pieces lie above the vehicles, so the pot needs something else to keep them out.
        var pot = gameObject.AddComponent<CustomEntity>();
        pot.Construct(EntityType.EmptyObject);
        Head.Cell!.Add(pot);
        MainGameEvent.AddListener(MainGameEventID.BoardLoaded, () =>
        {
            foreach (var piece in GetComponentsInChildren<LockingBarrier>())
                piece.OnBoardLoaded();
        });
    }

    public override void SetSortingOrder(int order)
        => (PlantRenderer.SortingOrder, Stalk.Renderer.SortingOrder) = (SortingOrders.GetObject(Head.Row), order + DownwardOrder);

    protected override void OnShortened()
    {
        if (Length == 0)
            PlantRenderer.Sprite = EntityFactory.Instance!.Plant;
    }
}
