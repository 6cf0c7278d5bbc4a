/*
 * Builds the curtain's object: the grouped sprite, a number on top of it and the clips that
 * CurtainNxM plays by name. Curtain finds the children by the names Body and Number and listens
 * for the Change event, so these must stay the same on both sides.
 */
using Engine;

namespace Nimbril;

[Template("Entities/Curtain")]
internal sealed class CurtainTemplate() : GroupedTemplate("objects/curtain:red")
{
    private const string Body = "Body";
    private const string Number = "Number";

    public override void Build(GameObject root)
    {
        base.Build(root);
        root.Child(Number).With<WorldText>(static number =>
        {
            (number.FontSize, number.IsBold, number.Alignment, number.SortingOrder) = (66, true, Anchor.Center, 1);
            number.Color = Color.Parse("#3a2a5c");
        });
        root.With<Animator>(static animator => animator.Clips.AddRange(
        [
            new Clip(AnimationNames.Default),
            new Clip(AnimationNames.Countdown)
            {
                { Body, ClipProperty.ScaleX, "0:1 0.1:0.97 0.22:1.02 0.3:1" },
                { Number, ClipProperty.Scale, "0:1 0.1:0.6 0.2:1.35 0.3:1" },
                { 0.1f, Curtain.ChangeEvent },
            },
            new Clip(AnimationNames.Hide)
            {
                { Body, ClipProperty.Y, "0:0 0.3:0.6" },
                { Body, ClipProperty.ScaleX, "0:1 0.1:1.06 0.3:0.9" },
                { Body, ClipProperty.ScaleY, "0:1 0.1:1.05 0.3:0.05" },
                { Body, ClipProperty.Alpha, "0:1 0.2:1 0.3:0" },
                { Number, ClipProperty.Scale, "0:1 0.12:0" },
            },
        ]));
    }
}
