/*
 * Starts two things on the overlay: a glow that swings in alpha and size, and a chain of flares
 * for the light. FlareUp plays one flare while the light rotates, waits, and then calls itself, so
 * each flare draws a new length, speed and direction.
 */
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>A ball that glows, with a light that flares up now and then and wanders round it.</summary>
public sealed class ChristmasBallEffect : Component
{
    private static readonly FloatDiagram _flare = new(0, 0, 0.5f, 1, 1, 0);

    public GameObject? BallOverlay { get; set; }

    public GameObject? Light { get; set; }

    protected override void OnStarted()
    {
        // Both are needed, since the overlay also carries the actions that move the light.
        if (!BallOverlay.Exists() || !Light.Exists())
            return;
        var dice = Chance.Effects;
        BallOverlay.PlayAction(Parallel.Create(
            Fade.Create(ColorAdapter.CreateOnly(BallOverlay), PingPongFloatController.CreateLoop(0.2f, 0.4f, dice.Range(0.4f, 0.5f))),
            Scale.CreatePingPong(BallOverlay, 0.9f, 1.1f, dice.Range(0.5f, 0.6f))));
        FlareUp(BallOverlay, Light, ColorAdapter.CreateOnly(Light));
    }

    private static void FlareUp(GameObject ball, GameObject light, ColorAdapter color)
    {
        var dice = Chance.Effects;
        var speed = dice.Range(20, 30) * (dice.Value < 0.5f ? -1 : 1);
        var flare = CallFuncFloat.Create(DiagramFloatController.Create(_flare, dice.Range(2f, 3f)), value =>
        {
            color.Alpha = value;
            // The size follows the alpha: 0.9 when dark, 1.1 at a value of 1.
            light.transform.SetScale(0.9f + 0.2f * value);
        });
        ball.PlayAction(Sequence.Create(
            Parallel.CreateOne(flare, Rotate.CreateSpeed(light, speed)),
            Delay.Create(0.5f, 1),
            () => FlareUp(ball, light, color)));
    }
}
