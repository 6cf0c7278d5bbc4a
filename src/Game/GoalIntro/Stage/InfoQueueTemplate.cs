using Engine;

namespace Nimbril;

/// <summary>The next car of a demonstration, and how many are left.</summary>
[Template(Path)]
internal sealed class InfoQueueTemplate : Template
{
    public const string Path = "GoalIntro/Queue";
    public const float Height = 114;

    public override bool IsInterface => true;

    public override void Build(GameObject root)
    {
        var queue = root.Image("ui/panel-blue").Sized(270, Height).AddComponent<MoveController>();
        queue.MovesText = root.RectChild("Number").Sized(100, 76).Anchored(Anchor.Right, -14, 3)
            .Text("0", 58, UIFactory.GetTextMeshMaterial(ColorType.Non)).GetComponent<UiText>()!;
        queue.Car = root.RectChild("Car").Image(Color.White).Sized(130, 130).Anchored(Anchor.Left, 22, 11).GetComponent<Image>()!;
    }
}
