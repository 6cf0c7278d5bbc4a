using System;
using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using Engine;
using Nimbril.Actions;
using Pellwright;

namespace Nimbril;

public interface IAvatarMover : IGameObject
{
    /// <summary>It bounces.</summary>
    [SuppressMessage("Style", "IDE1006", Justification = "Served by every component directly.")]
    bool enabled { get; set; }

    void SetTarget(ILevel itemLevel);

    /// <param name="hideOnJump">It shrinks away before, and grows again after.</param>
    void JumpToNextLevel(ILevel itemNextLevel, Callback? callback, bool hideOnJump);
}

/// <summary>Lets the player's avatar bounce on its button, which gives way, and jump to the next one.</summary>
public sealed class AvatarPosition : Component, IAvatarMover
{
    private const float BounceTime = 0.9f;
    private const float GrowTime = 0.3f;

    /// <summary>The moment of the bounce at which it is on the ground; it begins there.</summary>
    private const float Landed = 0.6f;

    /// <summary>So much further it stands at the side of a button than above it.</summary>
    private const float SideX = 1.2f, SideY = -0.95f;

    private static readonly Curve _height = Curve.Parse("0:0.8 0.2:0.6 0.45:0.04 0.6:0 0.9:0.8");
    private static readonly Squash _avatar
        = new("0:0.98 0.2:0.98 0.45:1.2 0.6:1.2 0.8:0.98", "0:1.05 0.2:1.05 0.45:0.82 0.6:0.82 0.8:1.05");
    private static readonly Squash _button = new("0:1 0.2:1 0.4:1.2 0.5:1 0.6:0.9 0.7:1", "0:1 0.2:1 0.4:0.9 0.5:1 0.6:1.2 0.7:1");

    private ILevel? _itemLevel;
    private int _currentLevel;
    private float _time;
    private bool _isJumping;

    /// <summary>What bounces.</summary>
    public Transform Target { get; set; } = null!;

    public Transform Pointer { get; set; } = null!;

    /// <summary>It stays with its button, and goes when that shows another level.</summary>
    public bool IsUpdate { get; set; } = true;

    public void SetTarget(ILevel itemLevel)
    {
        Rest();
        (_itemLevel, _currentLevel) = (itemLevel, itemLevel.Level);
        Follow(itemLevel);
        Point(itemLevel.AvatarSide);
        gameObject.SetActive(true);
    }

    public void JumpToNextLevel(ILevel itemNextLevel, Callback? callback, bool hideOnJump)
    {
        Rest();
        (_itemLevel, _isJumping, enabled) = (null, true, true);
        // Nothing moves on a hidden object, and nobody would be called back.
        gameObject.SetActive(true);
        var end = GetPlace(itemNextLevel);
        var jump = AvatarJump.Create(transform, transform.Parent?.ToLocal(end) ?? end);
        if (hideOnJump)
            jump = Sequence.Create(Scale.Create(this, 1, 0, AvatarJump.DURATION_JUMP_AVATAR), jump, Scale.Create(this, 0, 1, GrowTime));
        this.PlayAction(Sequence.Create(jump, () =>
        {
            _isJumping = false;
            SetTarget(itemNextLevel);
            callback?.Invoke();
        }));
    }

    protected override void OnDisabled() => Rest();

    protected override void OnFrame()
    {
        if (_isJumping || _itemLevel is not { } button)
            return;
        if (IsUpdate && (button.Level != _currentLevel || !button.activeSelf))
        {
            gameObject.SetActive(false);
            _itemLevel = null;
            return;
        }
        if (IsUpdate)
            Follow(button);
        _time = (_time + Clock.DeltaTime) % BounceTime;
        Target.LocalPosition = new Vector3(0, _height.Evaluate(_time), 0);
        Target.LocalScale = _avatar.At(_time);
        button.ItemTransform.LocalScale = _button.At(_time);
    }

    private void Follow(ILevel button) => transform.Position = GetPlace(button) with { Z = transform.Position.Z };

    private static Vector3 GetPlace(ILevel button)
        => button.ItemTransform.Position + Math.Abs(button.AvatarSide) * new Vector3(button.AvatarSide * SideX, SideY, 0);

    /// <summary>Down to the button, or across to it.</summary>
    private void Point(int side)
    {
        Pointer.LocalPosition = side == 0 ? new Vector3(0, 0.2f, 0) : new Vector3(-0.68f * side, 0.86f, 0);
        Pointer.gameObject.Turned(-90 * side);
    }

    private void Rest()
    {
        (Target.LocalPosition, Target.LocalScale, _time) = (Vector3.Zero, Vector3.One, Landed);
        _itemLevel?.ItemTransform.LocalScale = Vector3.One;
    }
}
