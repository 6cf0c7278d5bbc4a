/*
 * Describes how the objects for the little car, the sculpture and the pumpkin tree are put
 * together, along with their parts. The car adds clips for its states and the tree builds its own
 * two children, while the others only name a sprite.
 */
using Engine;

namespace Nimbril;

[Template("Entities/MiniCooper")]
internal sealed class MiniCooperTemplate() : EntityTemplate("objects/mini-car-1")
{
    private const string Body = "Body";

    public override void Build(GameObject root)
    {
        base.Build(root);
        // There are two clips for the second level because either part may come first: Level2
        // shows the door and Level2_2 the tire. Collect keeps the whole car's picture and only
        // repeats the jump.
        root.With<Animator>(static animator => animator.Clips.AddRange(
        [
            new Clip("Level1") { { Body, (0, GetPicture("1")) } },
            CreateJump("Level2", "2-door"),
            CreateJump("Level2_2", "2-tire"),
            CreateJump("Level3", "3"),
            CreateJump("Collect", "3"),
        ]));
    }

    /// <summary>
    /// Keys read as time:value. At 0.08 the body is 1.2 wide and 0.78 high, and it is back at 1 by
    /// 0.33, which equals MiniCooper.ChangeTime.
    /// </summary>
    private static Clip CreateJump(string name, string state) => new(name)
    {
        { Body, (0, GetPicture(state)) },
        { Body, ClipProperty.ScaleX, "0:1 0.08:1.2 0.18:0.9 0.26:1.05 0.33:1" },
        { Body, ClipProperty.ScaleY, "0:1 0.08:0.78 0.18:1.18 0.26:0.96 0.33:1" },
    };

    private static Sprite? GetPicture(string state) => Resources.Load<Sprite>($"objects/mini-car-{state}");
}

[Template("Entities/MiniCooperDoor")]
internal sealed class MiniCooperDoorTemplate() : EntityTemplate("objects/mini-car-door");

[Template("Entities/MiniCooperTire")]
internal sealed class MiniCooperTireTemplate() : EntityTemplate("objects/mini-car-tire");

[Template("Entities/Sculpture")]
internal sealed class SculptureTemplate() : EntityTemplate("objects/sculpture");

[Template("Entities/VerticalSculpture")]
internal sealed class VerticalSculptureTemplate() : EntityTemplate("objects/sculpture-down");

[Template("Entities/SculptureBrick")]
internal sealed class SculptureBrickTemplate() : EntityTemplate("board/brick-1");

[Template("Entities/PumpkinTree")]
internal sealed class PumpkinTreeTemplate() : EntityTemplate(null)
{
    public override void Build(GameObject root)
    {
        // The root goes in before the vine, because PumpkinTree.OnCreate takes the first
        // SpriteRenderer it finds as the root.
        var plant = AddSprite(root, "Root", "objects/vine-root");
        var vine = AddSprite(root, "Vine", "board/vine");
        root.With<Stalk>(stalk => (stalk.Renderer, stalk.Shaken, stalk.Overhang) = (vine, plant.gameObject, 0.05f));
    }
}

[Template("Entities/Pumpkin")]
internal sealed class PumpkinTemplate() : EntityTemplate("objects/pumpkin");
