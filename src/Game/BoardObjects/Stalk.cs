using System;
using System.Numerics;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>
/// A picture that reaches from its owner's cell over some more and is drawn back cell by cell: a vine, a branch, the band of a
/// barrier. Its drawing points right and has its pivot at the left end.
/// </summary>
public sealed class Stalk : Component
{
    /// <summary>The board waits this much longer than the drawing back takes.</summary>
    private const float ZoomDuration = 0.5f;

    private Direction _direction;
    private ActionBehaviour? _shrinking;
    private ActionBehaviour? _shaking;

    public SpriteRenderer Renderer { get; set; } = null!;

    /// <summary>What shakes at a hit.</summary>
    public GameObject Shaken { get; set; } = null!;

    /// <summary>Rides on the far end.</summary>
    public Transform? Tip { get; set; }

    /// <summary>How far it reaches beyond the middle of its last cell.</summary>
    public float Overhang { get; set; }

    public float Length
    {
        get => Renderer.Size.X;
        set
        {
            Renderer.SetWidth(value);
            Tip?.LocalPosition = _direction.GetDeltaPosition(value);
        }
    }

    /// <summary>Makes the stalk of a template point that way.</summary>
    public static void Turn(GameObject root, Direction direction)
    {
        var stalk = root.GetComponent<Stalk>()!;
        stalk._direction = direction;
        stalk.Renderer.transform.LocalAngle = direction.GetRotation();
        stalk.Renderer.FlipY = direction is Direction.Left or Direction.Down;
    }

    public void Construct(int cellCount)
    {
        Renderer.DrawMode = SpriteDrawMode.Tiled;
        Length = GetLength(cellCount);
    }

    private float GetLength(int cellCount) => cellCount * Configs.BoardCellSize + Overhang;

    /// <summary>
    /// Returns how long the board should wait. A further hit takes over from where it is, and only the last one calls back.
    /// </summary>
    public float Shorten(int cellsLeft, int cellsCut, Callback callback)
    {
        SoundManager.PlaySound(SoundFactory.Barrier);
        _shrinking.OrNull()?.Stop();
        var duration = MainGameConfig.Instance!.FoldingBarrierReducingTime.GetDuration(cellsCut);
        _shrinking = this.PlayAction(Sequence.Create(
            CallFuncFloat.Create(FloatController.CreateLerp(Length, GetLength(cellsLeft), duration), length => Length = length), callback));
        return Math.Max(duration + ZoomDuration, PlayDamagedAction());
    }

    /// <summary>Returns how long it shakes.</summary>
    private float PlayDamagedAction()
    {
        Shaken.Replay(ref _shaking, AnimationConfig.BarrierDamaged);
        return _shaking!.Duration;
    }

    public void Restore(Vector2 size)
    {
        _shrinking.OrNull()?.Stop();
        Renderer.enabled = true;
        Length = size.X;
    }
}

public sealed partial class MainGameConfig
{
    /// <summary>For each cell that a stalk is drawn back, and at most.</summary>
    public TimeMaxDuration FoldingBarrierReducingTime { get; } = new(0.2f, 1);
}
