/*
 * Builds objects that tutorials copy: pictures with a fixed sorting order, the hand with its
 * clips, and bare overlays. The hand is split in two: PointingHand keeps the root at the place it
 * points at, while the clips move, scale and fade the picture in a child. Both can run at once
 * this way without overwriting each other's position. The overlays still need their Construct call
 * after they are copied.
 */
using System;
using System.Numerics;
using Engine;

namespace Nimbril;

/// <summary>A picture in front of the tutorial's overlay.</summary>
internal abstract class TutorialPropTemplate(string picture, int order) : Template
{
    public override void Build(GameObject root) => root.With<SpriteRenderer>(renderer =>
        (renderer.Sprite, renderer.SortingLayerId, renderer.SortingOrder) = (Resources.Load<Sprite>(picture), SortingLayers.UIID, order));
}

[Template("Tutorial/Arrow")]
internal sealed class ArrowTemplate() : TutorialPropTemplate("ui/tutorial-arrow", SortingOrders.UIAboveCanvasOverlay);

[Template("Tutorial/Tick")]
internal sealed class TickTemplate() : TutorialPropTemplate("ui/badge-tick", SortingOrders.UIAboveCanvasOverlay);

[Template("Tutorial/WrongAction")]
internal sealed class WrongActionTemplate() : TutorialPropTemplate("ui/badge-close", SortingOrders.UIAboveCanvasOverlay);

/// <summary>
/// This picture and the next two lie behind the arrow and the badges, from back to front: the
/// deployer at -3, the touch at -2 and the car at -1.
/// </summary>
[Template("Tutorial/Deploy")]
internal sealed class DeployPictureTemplate() : TutorialPropTemplate("board/deployer-right", SortingOrders.UIAboveCanvasOverlay - 3);

[Template("Tutorial/DeployTouch")]
internal sealed class DeployTouchTemplate() : TutorialPropTemplate("board/deploy-touch", SortingOrders.UIAboveCanvasOverlay - 2);

[Template("Tutorial/HintCar")]
internal sealed class HintCarTemplate() : TutorialPropTemplate("vehicles/car-right", SortingOrders.UIAboveCanvasOverlay - 1);

/// <summary>Its finger tip is at its position. It draws in front of a demonstration's board too.</summary>
[Template("Tutorial/Hand")]
internal sealed class HandTemplate() : TutorialPropTemplate("ui/hand", 2 * SortingOrders.InfoStart)
{
    /// <summary>
    /// The two lengths equal the last key times of the TouchHint and TouchHint2 clips, 1 and 0.8,
    /// so they need to change together.
    /// </summary>
    public const float TouchHintLength = 1;
    public const float TouchHintLength2 = 0.8f;
    public const string Loop = nameof(Triggers.TouchHintLoop);

    /// <summary>
    /// Names the child in Build and the target in the clips; the two have to match.
    /// </summary>
    private const string Picture = "Picture";

    /// <summary>
    /// Keys read as time:value. A height of 0 puts the finger tip on its place, and a scale of 0.85
    /// goes with the press. Hold ends at height 0, scale 0.85 and alpha 1, where Release begins, so
    /// they join without a jump. Loop ends with the values it started with, for the same reason.
    /// </summary>
    private static readonly Clip[] _clips =
    [
        new(nameof(Triggers.TouchHint))
        {
            { Picture, ClipProperty.Y, "0:-0.6 0.4:-0.15 0.5:0 0.6:0 1:-0.4" },
            { Picture, ClipProperty.Scale, "0:1.2 0.4:1.1 0.5:0.85 0.6:0.85 1:1.1" },
            { Picture, ClipProperty.Alpha, "0:0 0.15:1 0.8:1 1:0" },
        },
        new(nameof(Triggers.TouchHint2))
        {
            { Picture, ClipProperty.Y, "0:-0.2 0.33:0 0.43:0 0.8:-0.2" },
            { Picture, ClipProperty.Scale, "0:1.1 0.33:0.85 0.43:0.85 0.8:1.1" },
            { Picture, ClipProperty.Alpha, "0:0 0.1:0.8 0.6:0.8 0.8:0" },
        },
        new(nameof(Triggers.Hold))
        {
            { Picture, ClipProperty.Y, "0:-0.6 0.5:-0.15 0.667:0" },
            { Picture, ClipProperty.Scale, "0:1.2 0.5:1.1 0.667:0.85" },
            { Picture, ClipProperty.Alpha, "0:0 0.2:1 0.667:1" },
        },
        new(nameof(Triggers.Release))
        {
            { Picture, ClipProperty.Y, "0:0 0.667:-0.4" },
            { Picture, ClipProperty.Scale, "0:0.85 0.2:1.1 0.667:1.2" },
            { Picture, ClipProperty.Alpha, "0:1 0.35:1 0.667:0" },
        },
        // As long as one round of a hint without a car.
        new(Loop, loops: true)
        {
            { Picture, ClipProperty.Y, "0:-0.3 0.5:0 0.6:0 1.175:-0.3" },
            { Picture, ClipProperty.Scale, "0:1.15 0.5:0.85 0.6:0.85 1.175:1.15" },
            { Picture, ClipProperty.Alpha, "0:1 1.175:1" },
        },
    ];

    public override void Build(GameObject root)
    {
        base.Build(root.Child(Picture));
        root.With<Animator>(static animator => animator.Clips.AddRange(_clips)).With<PointingHand>();
    }
}

/// <summary>Stays at what it points at.</summary>
internal sealed class PointingHand : Component
{
    public Func<Vector3>? GetPlace
    {
        get;
        set
        {
            // Moves at once, so the hand doesn't stand at its former place until the next late
            // frame.
            field = value;
            OnLateFrame();
        }
    }

    protected override void OnLateFrame()
    {
        if (GetPlace is not null)
            transform.Position = GetPlace();
    }
}

[Template("Tutorial/RectOverlay")]
internal sealed class RectOverlayTemplate : Template
{
    public override void Build(GameObject root) => root.AddComponent<TutorialRectOverlay>();
}

[Template("Tutorial/Overlay")]
internal sealed class OverlayTemplate : Template
{
    /// <summary>
    /// Construct has to follow with a size, which isn't known here.
    /// </summary>
    public override void Build(GameObject root) => root.AddComponent<TutorialOverlay>();
}
