using System;
using System.Numerics;
using Engine;
using Nimbril.Actions;

namespace Nimbril.MiniGames.UnblockCar;

/// <summary>The car that has to get out.</summary>
public sealed class Ambulance : Car
{
    public SpriteRenderer LampRenderer { get; set; } = null!;

    public SpriteRenderer EffectRenderer { get; set; } = null!;

    protected override void OnStarted() => this.PlayAction(Nimbril.Ambulance.CreateLampAction(LampRenderer, EffectRenderer));

    public override void SetColor(Color color)
    {
        base.SetColor(color);
        LampRenderer.Color = EffectRenderer.Color = color;
    }

    public override void SetMaskInteraction(bool isMasked)
    {
        base.SetMaskInteraction(isMasked);
        LampRenderer.IsMasked = EffectRenderer.IsMasked = isMasked;
    }

    public void SetLampPosition(Vector3 position) => LampRenderer.transform.LocalPosition = position;

    public void MoveOut(Action callback)
    {
        SetMaskInteraction(isMasked: true);
        SoundManager.PlaySound(SoundFactory.Ambulance);
        var end = GetEndPos();
        var duration = Math.Abs(end.X - transform.Position.X) / UnblockCarConfig.Instance!.AmbulanceMoveOutSpeed;
        this.PlayAction(Sequence.Create(Move.Create(gameObject, end, duration, Easers.SineOut), () => callback()));
    }
}
