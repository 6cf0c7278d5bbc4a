/*
 * Recolours the cars in the neighbouring cells when the bomb spreads. Construct must first give it
 * a colour, which also selects its sprite. Spread then looks in each direction and hands each car
 * that can change to ChangeColor, which plays a flying splash and recolours the car on landing.
 * FrameDuration times the whole spread as well as the single splashes.
 */
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>Paints the cars next to it.</summary>
public sealed class ColorBomb : Bomb
{
    private EntityColor _color = EntityColor.None;

    public override EntityType Type => EntityType.ColorBomb;

    public override EntityColor Color => _color;

    public override int Score => MainGameConfig.Instance!.ColorBombScore;

    protected override AudioClip? Sound => SoundFactory.ColorBomb;

    protected override GameObject? Effect => EffectFactory.Instance!.ColorBomb;

    protected override (DamagedDelayTime Damaged, float Effect, float Spawn) DelayTimes
    {
        get
        {
            var config = MainGameConfig.Instance!;
            // Without an effect there is nothing to wait for, so its delay drops to 0.
            return (config.ColorBombDamagedDelayTime, Effect is null ? 0 : config.ColorBombEffectDelayTime, config.ColorBombSpawnDelayTime);
        }
    }

    private static float FrameDuration => MainGameConfig.Instance!.ColorBombSpreadFrameDuration;

    /// <summary>
    /// The count is fixed here and not taken from the sprite arrays that ChangeColor plays.
    /// </summary>
    protected override float SpreadTime => 11 * FrameDuration;

    public void Construct(EntityColor color)
    {
        _color = color;
        SetSprite(EntityFactory.Instance!.GetColorBomb(color));
    }

    public override string Serialize() => LevelData.Serialize(Type, _color);

    protected override void Spread()
    {
        for (var direction = Direction.Left; direction <= Direction.Down; direction++)
        {
            if (_board.GetNeighbourCell(Row, Column, direction)?.GetCar() is { } car && car.CanBeChangedColor())
                ChangeColor(car, direction);
        }
    }

    /// <summary>A splash flies from here to the car, which takes the colour when it lands, if it is still there.</summary>
    private void ChangeColor(Car car, Direction direction)
    {
        var effects = EffectFactory.Instance!;
        var starts = effects.GetColorBombSpreadStartSprites(direction);
        // The flight lasts as long as the start sprites: 5 of them at 0.05 s each would give 0.25
        // s, and the end sprites then play on the car.
        var flightTime = starts.Length * FrameDuration;
        var splash = PlayEffect(effects.ColorBombSpread);
        var renderer = splash?.GetComponentInChildren<SpriteRenderer>();
        renderer?.FlipX = direction == Direction.Left;
        if (_color != EntityColor.None)
            renderer?.Color = effects.GetDigitColor(_color);
        EffectHelper.PlayFrames(splash, [.. starts, .. effects.ColorBombSpreadEndSprites], null, FrameDuration);
        splash?.MoveTo(car.Position, flightTime);
        DelayCall(flightTime, () =>
        {
            // The mirroring for a flight to the left ends on landing. Splash and car may both have
            // been destroyed during the flight, hence the checks.
            renderer.OrNull()?.FlipX = false;
            car.OrNull()?.ChangeColor(_color);
        });
    }
}
