using System.Numerics;

namespace Engine;

/// <summary>
/// An object that clips move. Each property is left to everybody else while the clips leave it at rest, and counts from
/// what it is when they begin to change it.
/// </summary>
internal sealed class ClipPart(GameObject gameObject)
{
    private readonly Transform transform = gameObject.transform;
    private readonly IHasColor? colored = gameObject.GetComponent<IHasColor>();
    private readonly IHasSprite? pictured = gameObject.GetComponent<IHasSprite>();
    private readonly CanvasGroup? group = gameObject.GetComponent<CanvasGroup>();

    private Pose shown = Pose.Rest;
    private Pose old = Pose.Rest;
    private Vector2 place;
    private float angle;
    private Vector3 scale;
    private Color color;
    private Sprite? sprite;
    private bool isActive;

    public GameObject Object => gameObject;

    /// <summary>What the clips want in this frame.</summary>
    public Pose Next = Pose.Rest;

    private Vector2 Place
    {
        get => transform is RectTransform rect ? rect.AnchoredPosition : transform.LocalPosition.AsVector2();
        set
        {
            if (transform is RectTransform rect)
                rect.AnchoredPosition = value;
            else
                transform.LocalPosition = new Vector3(value, transform.LocalPosition.Z);
        }
    }

    private Color Color
    {
        get => group is not null ? Color.White.WithAlpha(group.Alpha) : colored?.Color ?? Color.White;
        set
        {
            if (group is not null)
                group.Alpha = value.A;
            else if (colored is not null)
                colored.Color = value;
        }
    }

    /// <summary>The next poses are blended with the one that shows now.</summary>
    public void KeepOld() => old = shown;

    /// <param name="fade">How much of the next pose shows already.</param>
    public void Show(float fade)
    {
        if (!gameObject.Exists())
            return;
        var pose = fade < 1 ? Pose.Blend(old, Next, fade) : Next;
        var before = shown;
        shown = pose;
        if (pose.Offset != before.Offset)
        {
            if (before.Offset == default)
                place = Place;
            Place = place + pose.Offset;
        }
        if (pose.Angle != before.Angle)
        {
            if (before.Angle == 0)
                angle = transform.LocalAngle;
            transform.LocalAngle = angle + pose.Angle;
        }
        if (pose.Scale != before.Scale)
        {
            if (before.Scale == Vector2.One)
                scale = transform.LocalScale;
            transform.LocalScale = scale * new Vector3(pose.Scale, 1);
        }
        if (pose.Color != before.Color)
        {
            if (before.Color == Color.White)
                color = Color;
            Color = color * pose.Color;
        }
        if (pose.Sprite != before.Sprite && pictured is not null)
        {
            if (before.Sprite is null)
                sprite = pictured.Sprite;
            pictured.Sprite = pose.Sprite ?? sprite;
        }
        if (pose.IsActive != before.IsActive)
        {
            if (before.IsActive is null)
                isActive = gameObject.ActiveSelf;
            gameObject.SetActive(pose.IsActive ?? isActive);
        }
    }
}
