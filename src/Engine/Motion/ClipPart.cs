/*
 * Applies the blended pose of one object to its transform, colour, picture and active state. A
 * player fills Next, then calls Show, which compares the new pose with the one shown before and
 * writes only what differs. When a property leaves rest, its present value is taken as the base;
 * later poses are added to that or multiplied with it. Coming back to rest writes the base once
 * more, and after that the property is left alone.
 */
using System.Numerics;

namespace Engine;

/// <summary>
/// An object that clips move. Each property is left to everybody else while the clips leave it at rest, and counts from
/// what it is when they begin to change it.
/// </summary>
internal sealed class ClipPart(GameObject gameObject)
{
    private readonly Transform _transform = gameObject.transform;
    private readonly IHasColor? _colored = gameObject.GetComponent<IHasColor>();
    private readonly IHasSprite? _pictured = gameObject.GetComponent<IHasSprite>();
    private readonly CanvasGroup? _group = gameObject.GetComponent<CanvasGroup>();

    private Pose _shown = Pose.Rest;
    private Pose _old = Pose.Rest;
    private Vector2 _place;
    private float _angle;
    private Vector3 _scale;
    private Color _color;
    private Sprite? _sprite;
    private bool _isActive;

    public GameObject Object => gameObject;

    /// <summary>What the clips want in this frame.</summary>
    public Pose Next = Pose.Rest;

    private Vector2 Place
    {
        get => _transform is RectTransform rect ? rect.AnchoredPosition : _transform.LocalPosition.AsVector2();
        set
        {
            if (_transform is RectTransform rect)
                rect.AnchoredPosition = value;
            else
                _transform.LocalPosition = new Vector3(value, _transform.LocalPosition.Z);
        }
    }

    private Color Color
    {
        // With a group only the alpha counts, so the base is white with the group's alpha and
        // tints are dropped.
        get => _group is not null ? Color.White.WithAlpha(_group.Alpha) : _colored?.Color ?? Color.White;
        set
        {
            if (_group is not null)
                _group.Alpha = value.A;
            else if (_colored is not null)
                _colored.Color = value;
        }
    }

    /// <summary>The next poses are blended with the one that shows now.</summary>
    public void KeepOld() => _old = _shown;

    /// <param name="fade">How much of the next pose shows already.</param>
    public void Show(float fade)
    {
        if (!gameObject.Exists())
            return;
        var pose = fade < 1 ? Pose.Blend(_old, Next, fade) : Next;
        var before = _shown;
        // Stored before anything is written, because SetActive below can start another clip and
        // lead back into Show, which must then compare with this pose.
        _shown = pose;
        if (pose.Offset != before.Offset)
        {
            // From x = 5, offsets 0, 2, 0 write 7 and then 5; a move by others in between is
            // overwritten.
            if (before.Offset == default)
                _place = Place;
            Place = _place + pose.Offset;
        }
        if (pose.Angle != before.Angle)
        {
            if (before.Angle == 0)
                _angle = _transform.LocalAngle;
            _transform.LocalAngle = _angle + pose.Angle;
        }
        if (pose.Scale != before.Scale)
        {
            if (before.Scale == Vector2.One)
                _scale = _transform.LocalScale;
            _transform.LocalScale = _scale * new Vector3(pose.Scale, 1);
        }
        if (pose.Color != before.Color)
        {
            if (before.Color == Color.White)
                _color = Color;
            Color = _color * pose.Color;
        }
        if (pose.Sprite != before.Sprite && _pictured is not null)
        {
            if (before.Sprite is null)
                _sprite = _pictured.Sprite;
            // Null means that no clip sets a picture, so the base returns.
            _pictured.Sprite = pose.Sprite ?? _sprite;
        }
        if (pose.IsActive != before.IsActive)
        {
            if (before.IsActive is null)
                _isActive = gameObject.ActiveSelf;
            gameObject.SetActive(pose.IsActive ?? _isActive);
        }
    }
}
