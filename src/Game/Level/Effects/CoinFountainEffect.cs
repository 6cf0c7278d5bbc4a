using System.Numerics;
using Engine;

namespace Nimbril;

/// <summary>The coins of a win spring up and rain down.</summary>
[Template("Effects/CoinFountain")]
public sealed class CoinFountainEffect : Effect
{
    protected override void Draw(GameObject root)
    {
        var coins = root.Pieces("dot", 8, new Vector2(0.3f)).GetComponent<ParticleSystem>()!;
        coins.Sprite = Resources.Load<Sprite>("icons/icon-coin");
        (coins.Duration, coins.Rate, coins.Spread, coins.Speed, coins.Gravity) = (0.5f, 44, 60, (7, 12), 22);
        (coins.Life, coins.Size) = ((0.9f, 1.2f), coins.Across(0.45f, 0.7f));
        root.Flash(EffectPaints.Gold, 3).Burst("spark", 12, EffectPaints.Gold, Color.White);
    }
}
