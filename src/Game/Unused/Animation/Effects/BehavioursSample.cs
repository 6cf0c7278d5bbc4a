/*
 * Builds a gallery of moving pictures on a grid. Add takes the next place from _count, so the
 * order of calls in Exhibit decides where each one stands. Exhibit also fills _car and _ghosts;
 * from then on a repeating action leaves ghosts at the car, and OnFrame fades them.
 */
using System.Numerics;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>For the gallery, and to copy from: the components that move a picture by themselves, three in a row.</summary>
internal sealed class BehavioursSample : Component, IExhibit
{
    private const float Gap = 2.2f;

    private GhostController? _ghosts;
    private GameObject? _car;
    private int _count;

    public void Exhibit()
    {
        Add("effects/star").With<RandomZoom>(static zoom => (zoom.ScaleX, zoom.ScaleY, zoom.Delay) = ((1, 2), (1, 2), 0.15f));
        Add("icons/icon-heart").With<PingPongFadeZoom>();
        Add("icons/icon-coin").With<FadeAnimationCurve>(static fade => fade.Curve = "0:1 0.5:0.2 1:1");
        Add("icons/icon-gift").With<PingPongHip1>(static hip => (hip.TimeAnimation, hip.TimeJump) = (3, 1.5f));
        // Add has already put a SpriteRenderer on the object, which AnimationSprite looks up in
        // OnCreated.
        Add("effects/beacon-1").With<AnimationSprite>(static frames =>
        {
            frames.FrameDuration = 0.12f;
            frames.Construct(Load("effects/beacon-1"), Load("effects/beacon-2"), Load("effects/beacon-3"), Load("effects/beacon-4"));
        });
        AddBall();
        AddLine();
        Add(null).Scaled(0.5f).With<DiagonalSprite>(static row =>
        {
            // The sprite has to be set first, because Construct returns without building anything
            // when there is none.
            row.Sprite = Load("icons/icon-star-full");
            row.Construct(row.TileOffset, 3);
        });
        AddRow();
        _car = Add("vehicles/car-right");
        // Only x is driven, across all three columns; y stays at the row that Add chose.
        _car.PlayAction(CallFuncFloat.CreatePingPong(-Gap, Gap, 4, x => _car.At(x, _car.transform.LocalPosition.Y)));
        // Order -1 draws the ghosts behind the car, which has order 0.
        var ghost = Prototype.Create("Ghost", static root => Draw(root, "vehicles/car-right", -1));
        _ghosts = new GhostController(transform, ghost, fadeSpeed: 1);
        this.PlayAction(Repeat.Create(Sequence.Create(0.1f, LeaveGhost)));
    }

    /// <summary>
    /// GhostController is no component and gets no frames of its own, so its fading is driven from
    /// here; before Exhibit there is nothing to update.
    /// </summary>
    protected override void OnFrame() => _ghosts?.Update(Clock.DeltaTime);

    private void LeaveGhost()
    {
        // This may be a parked ghost with its old place and a used-up alpha, so both are set
        // before AddGhost lets it fade. From 0.5 at a fade speed of 1 it lasts half a second.
        var ghost = _ghosts!.GetGhost()!;
        (ghost.transform.Position, ghost.Color) = (_car!.transform.Position, Color.White.WithAlpha(0.5f));
        _ghosts.AddGhost(ghost);
    }

    private void AddBall()
    {
        var ball = Add("icons/icon-coin");
        ball.With<ChristmasBallEffect>(effect
            => (effect.BallOverlay, effect.Light) = (Picture(ball, "effects/glow", 1), Picture(ball, "effects/spark", 2)));
    }

    private void AddLine()
    {
        var place = Add(null);
        var end = Picture(place, "effects/dot").At(0.8f, 0.4f);
        var line = place.Child("Line").At(-0.8f, -0.4f).AddComponent<LineVFX>();
        line.TransformPointB = end.transform;
        line.LineRenderer.SharedMaterial = UIFactory.twinsCarMaterial;
    }

    private void AddRow()
    {
        var row = Add(null).AddComponent<SpreadingItem>();
        for (var i = -1; i <= 1; i++)
            row.AddItem(Picture(row.gameObject, "effects/star").At(0.6f * i, 0).transform);
        // SpreadItems hides the row before unfolding it, so it can simply be called again and
        // again.
        this.PlayAction(Repeat.Create(Sequence.Create(CallFunc.Create(() => row.SpreadItems()), Delay.Create(2))));
    }

    private GameObject Add(string? drawing)
    {
        // The division is between whole numbers and gives the row: count 4 is column 0, row 1, so
        // (0, 0.5) * 2.2 = (0, 1.1).
        var place = new Vector2(_count % 3 - 1, 1.5f - _count / 3) * Gap;
        _count++;
        return (drawing is null ? gameObject.Child("Place") : Picture(gameObject, drawing)).At(place.X, place.Y);
    }

    private static GameObject Picture(GameObject parent, string drawing, int order = 0)
        => Draw(parent.Child("Picture"), drawing, order);

    private static GameObject Draw(GameObject thing, string drawing, int order)
        => thing.With<SpriteRenderer>(picture => (picture.Sprite, picture.SortingOrder) = (Load(drawing), order));

    private static Sprite? Load(string drawing) => Resources.Load<Sprite>(drawing);

    [Template("Samples/Behaviours")]
    private sealed class Stage : Template
    {
        public override void Build(GameObject root) => root.With<BehavioursSample>();
    }
}
