namespace MatchThree;

/// <summary>Sweeps its column when it points up, else its row.</summary>
public sealed class Rocket : PowerUp
{
    public override Direction Orientation
    {
        get => base.Orientation;
        set => (base.Orientation, Picture.transform.LocalAngle) = value == Direction.Up ? (Direction.Up, 90) : (Direction.Right, 0);
    }

    protected override SoundID AppearSoundID => SoundID.Rocket;

    protected override void GoOff(Cell cell)
    {
        SoundID.RocketActive.PlaySound();
        EffectManager.CreateEffect(cell.Position, EffectType.Rocket).GetComponent<Rocket1h>()!.Init(cell, Orientation);
        Finish();
    }
}
