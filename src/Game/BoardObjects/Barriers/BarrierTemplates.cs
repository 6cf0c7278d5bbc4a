/*
 * Builds the object trees under the barrier controllers. The plain and toggle barriers start from
 * a grouped drawing that faces right; the folding and locking ones are put together from sprites
 * and hand these to a Stalk, through which EntityFactory turns them. The names after "Entities/"
 * are those that EntityFactory asks for, so both must change together.
 */
using Engine;

namespace Nimbril;

[Template("Entities/Barrier")]
internal sealed class BarrierTemplate() : GroupedTemplate("objects/boom-right");

[Template("Entities/ToggleBarrier")]
internal sealed class ToggleBarrierTemplate() : GroupedTemplate("objects/gate-right")
{
    public override void Build(GameObject root)
    {
        base.Build(root);
        // The factory later turns the one sprite that GetComponentInChildren finds, which has to
        // be the arm and not this lamp.
        AddSprite(root, "Lamp", "objects/gate-lamp", order: 1).gameObject.At(0, 0.08f);
    }
}

[Template("Entities/FoldingBarrier")]
internal sealed class FoldingBarrierTemplate() : EntityTemplate(null)
{
    public override void Build(GameObject root)
    {
        var box = root.Child("Box");
        AddSprite(box, "Body", "objects/fold-head", order: 2).gameObject.Scaled(1.2f);
        AddSprite(box, "Led", "objects/fold-light-red", order: 3).gameObject.At(0, -0.27f);
        var screen = box.Child("Screen").At(0, 0.11f);
        screen.Child("Number").With<WorldText>(static number
            => (number.FontSize, number.IsBold, number.Alignment, number.SortingOrder) = (44, true, Anchor.Center, 3));
        // Shares its place and order with the number, so it starts hidden.
        AddSprite(screen, "Tick", "icons/icon-tick", order: 3).gameObject.Scaled(0.7f).Hidden();
        var line = AddSprite(root, "Line", "board/fold-line");
        var tail = AddSprite(root, "Tail", "objects/fold-tail", order: 1);
        root.With<SortingGroup>().With<Stalk>(stalk => (stalk.Renderer, stalk.Shaken, stalk.Tip) = (line, box, tail.transform));
    }
}

[Template("Entities/LockingBarrier")]
internal sealed class LockingBarrierTemplate() : EntityTemplate(null)
{
    public override void Build(GameObject root)
    {
        var plant = AddSprite(root, "Plant", "objects/plant-closed");
        var branch = AddSprite(root, "Branch", "board/branch");
        root.With<Stalk>(stalk => (stalk.Renderer, stalk.Shaken, stalk.Overhang) = (branch, plant.gameObject, 0.5f));
    }
}
