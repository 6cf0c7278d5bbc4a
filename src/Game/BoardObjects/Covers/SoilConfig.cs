/*
 * Settings, resources and templates for the soil strip, its bombs and their effects. Soil loads
 * the config once per strip and shares it with its bombs, which take their sprites and times from
 * it. The paths loaded here match those on the templates below, so both must be renamed together.
 */
using System;
using Engine;

namespace Nimbril;

[Resource("Entities/SoilConfig")]
public sealed class SoilConfig
{
    public GameObject Template => Resources.Load<GameObject>("Entities/Soil")!;

    public GameObject BombPrefab => Resources.Load<GameObject>("Entities/SoilBomb")!;

    public GameObject? SoilBreakPrefab => Resources.Load<GameObject>("Effects/SoilBreak");

    /// <summary>
    /// The time that a dig reports back to whoever dealt the damage.
    /// </summary>
    public float SoilBreakTime { get; } = 0.2f;

    /// <summary>From one pair of bombs to the next.</summary>
    public DelayLoopData BombExplosionDelay { get; } = new(0.3f, 0.9f, 0.02f);

    public AudioClip? BombExplosionSound => SoundFactory.SnowBomb;

    public GameObject? BombExplosionPrefab => Resources.Load<GameObject>("Effects/SoilBomb");

    /// <summary>
    /// Soil waits 0.1 s less than this after the last bomb, so 0.5 s.
    /// </summary>
    public float BombExplosionTime { get; } = 0.6f;

    /// <summary>For each cell of the strip.</summary>
    public int BombScore { get; } = 50;

    /// <summary>The bomb after this many digs before this one.</summary>
    public Sprite? GetBomb(int index) => Resources.Load<Sprite>($"objects/soil-bomb-{Math.Clamp(index + 1, 1, SoilBomb.MaxLevel - 1)}");
}

[Template("Entities/Soil")]
internal sealed class SoilTemplate() : EntityTemplate(null)
{
    /// <summary>
    /// Tiled, so that the picture repeats when Soil enlarges the sprite and isn't stretched.
    /// </summary>
    public override void Build(GameObject root) => AddSprite(root, "Body", "board/soil").DrawMode = SpriteDrawMode.Tiled;
}

[Template("Entities/SoilBomb")]
internal sealed class SoilBombTemplate() : EntityTemplate(null);

[Template("Effects/SoilBreak")]
internal sealed class SoilBreakEffect : Effect
{
    protected override void Draw(GameObject root) => root.Puffs(4, EffectPaints.Dust).Pieces("chip", 8, EffectPaints.Wood);
}

[Template("Effects/SoilBomb")]
internal sealed class SoilBombEffect : Effect
{
    protected override void Draw(GameObject root)
        => root.Flash(EffectPaints.Gold).Ring(EffectPaints.Orange).Burst("spark", 10, EffectPaints.Gold, EffectPaints.Orange);
}
