namespace MatchThree;

/// <summary>Sweeps its column when it points up, else its row.</summary>
public sealed class Rocket : PowerUp
{
    protected override SoundID AppearSoundID => SoundID.Rocket;
    protected override SoundID ActiveSoundID => SoundID.RocketActive;

    public override void SetOrientation(Direction direction)
    {
        base.SetOrientation(direction == Direction.Up ? Direction.Up : Direction.Right);
        Picture.transform.LocalAngle = Orientation == Direction.Up ? 90 : 0;
    }

    /// <summary>It appears pointing that way.</summary>
    public void InitDirection(Direction direction)
    {
        SetOrientation(direction);
        PlayAnimation(AnimationName.Create);
    }

    protected override void GoOff(Cell cell)
    {
        ActiveSoundID.PlaySound();
        EffectManager.CreateEffect(cell.Position, EffectType.Rocket).GetComponent<Rocket1h>()!.Init(cell, Orientation);
        Finish();
    }
}
