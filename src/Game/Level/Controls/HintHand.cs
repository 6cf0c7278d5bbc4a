/*
 * Runs a repeated pointing animation from a start position to the deployer of a cell. Play stores
 * the deployer, the cars and the running action; Press and Release work on them from callbacks
 * within that action. Stop clears all three, and it runs before a new hint, at the end of the last
 * round and on interruption.
 */
using System.Collections.Generic;
using System.Numerics;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>A hand that goes from the waiting car to a deployer and presses it, while the cars that would match stir.</summary>
public sealed class HintHand : Component
{
    private const float MoveTime = 0.7f;
    private const float PressTime = 0.35f;
    private const float PressScale = 0.85f;
    private const float FadeTime = 0.2f;

    private readonly List<Car> _cars = [];
    private Deployer? _deployer;
    private ActionBehaviour? _action;

    public bool Playing => _action.Exists();

    /// <param name="isMirrored">It comes from the other side, where it would hang over the edge of the screen.</param>
    public void Play(Vector3 start, Cell cell, IReadOnlyList<Car> cars, int repeatCount, bool isMirrored)
    {
        Stop();
        _deployer = cell.GetDeployer();
        // Copied into a list of its own, since Stop empties it and must not empty the caller's.
        _cars.AddRange(cars);
        (transform.Position, transform.LocalScale) = (start, Vector3.One);
        GetComponent<SpriteRenderer>()!.FlipX = isMirrored;
        gameObject.SetActive(true);
        // One round lasts 0.2 + 0.7 + 0.35 + 0.35 + 0.2 = 1.8 seconds, so three take 5.4.
        _action = MainGame.Instance.PlayAction(Sequence.Create(
            Repeat.Create(Sequence.Create(
                Fade.Create(gameObject, 0, 1, FadeTime, RendererType.SpriteRenderer, false),
                Move.Create(gameObject, start, cell.Position, MoveTime, Easers.SineInOut, false),
                CallFunc.Create(Press),
                Scale.Create(gameObject, 1, PressScale, PressTime, Easers.BackOut),
                CallFunc.Create(Release),
                Scale.Create(gameObject, PressScale, 1, PressTime, Easers.BackOut),
                Fade.Create(gameObject, 1, 0, FadeTime, RendererType.SpriteRenderer, false)), repeatCount),
            CallFunc.Create(Stop)));
    }

    private void Press()
    {
        _deployer?.OnPressed();
        foreach (var car in _cars)
            car.OrNull()?.Hint();
    }

    private void Release() => _deployer?.OnReleased();

    public void Stop()
    {
        _action?.Stop();
        _action = null;
        // Reached after a normal last release as well as in the middle of a press.
        _deployer?.OnCancelled();
        _deployer = null;
        foreach (var car in _cars)
            car.OrNull()?.StopHint();
        _cars.Clear();
        gameObject.SetActive(false);
    }
}
