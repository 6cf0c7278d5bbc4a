using Engine;

namespace Nimbril;

/// <summary>A star of the score bar is reached.</summary>
[Template("Effects/ScoreStar")]
public sealed class ScoreStarEffect : Effect
{
    protected override void Draw(GameObject root)
        => root.Flash(EffectPaints.Gold, 2).Burst("star", 10, EffectPaints.Gold);
}
