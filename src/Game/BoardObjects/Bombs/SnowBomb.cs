/*
 * Lays snow on the bomb's own cell and on the neighbouring ones. Spread passes each cell to
 * SpawnSnow, which skips those that can't take snow and plays a highlight on what it creates.
 * Score, sound, effect and delays come from the shared config and factories.
 */
using Engine;

namespace Nimbril;

/// <summary>Covers its cell and those next to it with snow.</summary>
public sealed class SnowBomb : Bomb
{
    public override EntityType Type => EntityType.SnowBomb;

    public override int Score => MainGameConfig.Instance!.SnowBombScore;

    protected override AudioClip? Sound => SoundFactory.SnowBomb;

    protected override GameObject? Effect => EffectFactory.Instance!.SnowBomb;

    protected override (DamagedDelayTime Damaged, float Effect, float Spawn) DelayTimes
    {
        get
        {
            var config = MainGameConfig.Instance!;
            return (config.SnowBombDamagedDelayTime, config.SnowBombEffectDelayTime, config.SnowBombSpawnDelayTime);
        }
    }

    private static float FrameDuration => MainGameConfig.Instance!.SnowBombSpreadFrameDuration;

    protected override float SpreadTime => 8 * FrameDuration;

    protected override void Spread()
    {
        // The loop below reaches neighbours only, so the bomb's own cell needs its own call.
        SpawnSnow(_board.GetCell(Row, Column));
        for (var direction = Direction.Left; direction <= Direction.Down; direction++)
            SpawnSnow(_board.GetNeighbourCell(Row, Column, direction));
    }

    /// <summary>Where snow lies already, it stays as it is.</summary>
    private static void SpawnSnow(Cell? cell)
    {
        // A neighbour beyond the edge comes as null. The cell itself decides whether it can take
        // snow, which keeps a second layer from being created.
        if (cell is null || !cell.EnableToAdd(EntityType.Snow))
            return;
        var snow = _board.CreateSnow(cell.Row, cell.Column, isInfo: false);
        var effects = EffectFactory.Instance!;
        EffectHelper.PlayFrames(snow.PlayEffect(effects.SnowHighlight), effects.SnowSprites, null, FrameDuration);
    }
}
