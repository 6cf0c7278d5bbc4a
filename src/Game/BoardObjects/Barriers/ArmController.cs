using System;
using System.Numerics;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>A post with an arm that slides into it. Post and tip are the borders of one drawing, whose middle repeats.</summary>
public abstract class ArmController : BaseBarrierController
{
    /// <summary>In units a second.</summary>
    public const float ShrinkSpeed = 15;
    public const float EndScale = 1.1f;
    public const float ZoomDuration = 0.1f;
    public const float MinResizeDuration = 0.1f;

    /// <summary>How long it is drawn when only the post is left: the two borders of its drawing.</summary>
    protected const float HeadSize = 1.25f;

    public static readonly Vector3 HeadOffsetLeft = new(0.65f, 0.08f, 0), HeadOffsetRight = new(-0.65f, 0.08f, 0);
    public static readonly Vector3 HeadOffsetUp = new(0, -0.555f, 0), HeadOffsetDown = new(0.006f, 0.69f, 0);

    private SpriteRenderer _spriteRenderer = null!;

    protected float Size
    {
        get => Direction.IsHorizontal() ? _spriteRenderer.Size.X : _spriteRenderer.Size.Y;
        set => _spriteRenderer.Size = Direction.IsHorizontal()
            ? _spriteRenderer.Size with { X = value }
            : _spriteRenderer.Size with { Y = value };
    }

    /// <summary>Its drawing must face its direction by now.</summary>
    protected void PlaceArm()
    {
        _spriteRenderer = GetComponentInChildren<SpriteRenderer>()!;
        _spriteRenderer.DrawMode = SpriteDrawMode.Tiled;
        _spriteRenderer.transform.LocalPosition = Direction switch
        {
            Direction.Left => HeadOffsetLeft,
            Direction.Right => HeadOffsetRight,
            Direction.Up => HeadOffsetUp,
            _ => HeadOffsetDown,
        };
    }

    protected float GetShrinkTime() => Math.Max(MinResizeDuration, Math.Abs(Size - HeadSize) / ShrinkSpeed);

    protected ActionX CreateResize(float end, float duration)
        => CallFuncFloat.Create(FloatController.CreateLerp(Size, end, duration), size => Size = size);

    protected ActionX CreateOpening(float resizeDuration) => Sequence.Create(
        Scale.Create(this, 1, EndScale, ZoomDuration, null),
        CreateResize(HeadSize, resizeDuration),
        Scale.Create(this, EndScale, 1, ZoomDuration, null));
}
