using System.Numerics;
using Engine;

namespace MatchThree;

public enum TutorialPointType
{
    Hand,
    Arrow,
}

public readonly record struct TutorialPointParams(TutorialPointType PointType, Vector3 Position, Direction Direction, bool Swipe);

/// <summary>A hand or an arrow that nudges at a place, or swipes from it.</summary>
[Template(TutorialConfig.Folder + "Point")]
public sealed class TutorialPoint : Component, IBuildsItself, IExhibit
{
    /// <summary>Above the pieces that a lesson lifts over the overlay.</summary>
    private const int Order = 3;

    private Image _picture = null!;
    private Animator _animator = null!;
    private Vector3 _place;

    public void Build()
    {
        gameObject.With<Canvas>(static canvas => (canvas.OverridesSorting, canvas.SortingOrder) = (true, Order));
        _picture = gameObject.RectChild("body").RectChild("Picture").AddComponent<Image>();
        _picture.RaycastTarget = false;
        _animator = gameObject.AddComponent<Animator>();
    }

    public void Exhibit() => Show(new(TutorialPointType.Arrow, Vector3.Zero, Direction.Left, Swipe: false));

    public void Show(TutorialPointParams point)
    {
        var isHand = point.PointType == TutorialPointType.Hand;
        var sprite = _picture.Sprite = Resources.Load<Sprite>(isHand ? "ui/hand" : "ui/pointer")!;
        var rect = _picture.gameObject.Rect!;
        (rect.Pivot, rect.SizeDelta, rect.AnchoredPosition) = (sprite.Pivot, sprite.Size * Sprite.DefaultPixelsPerUnit, default);
        rect.LocalAngle = isHand ? 0 : point.Direction switch { Direction.Up => 180, Direction.Left => -90, Direction.Right => 90, _ => 0 };
        _place = point.Position;
        Follow();
        gameObject.SetActive(true);

        var name = $"{point.PointType}{(point.Swipe ? "Swipe" : "")}{point.Direction}";
        if (!_animator.Has(name))
            _animator.Clips.Add(CreateClip(name, point));
        _animator.Play(name);
    }

    protected override void OnLateFrame() => Follow();

    /// <summary>It belongs to the scene, of which a wide window shows another part and in another size.</summary>
    private void Follow()
    {
        transform.Position = _place;
        gameObject.Scaled(1 / (Sprite.DefaultPixelsPerUnit * (transform.Parent?.Scale.X ?? 1)));
    }

    private static Clip CreateClip(string name, TutorialPointParams point)
    {
        var (rows, columns) = point.Direction.ToStep();
        var (axis, sign) = rows != 0 ? (ClipProperty.Y, -rows) : (ClipProperty.X, columns);
        if (!point.Swipe)
            return new(name, loops: true) { { "body", axis, Curve.Smooth((0, -24 * sign), (0.4f, 0), (0.8f, -24 * sign)) } };
        return new(name, loops: true)
        {
            { "body", axis, Curve.Smooth((0, 0), (0.35f, 0), (0.9f, 96 * sign), (1.3f, 96 * sign)) },
            { "body", ClipProperty.Scale, "0:1.15 0.3:0.95 0.9:0.95 1.2:1.15" },
            { "Picture", ClipProperty.Alpha, "0:0 0.15:1 1.05:1 1.3:0" },
        };
    }
}
