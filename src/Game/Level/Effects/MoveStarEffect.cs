using Engine;

namespace Nimbril;

/// <summary>A move that was left, on its way from the counter to the board.</summary>
[Template("Effects/MoveStar")]
public sealed class MoveStarEffect : Effect
{
    protected override bool IsKept => true;

    protected override void Draw(GameObject root)
        => root.Picture("icons/icon-star-full").Trail("spark", 60, EffectPaints.Gold, Color.White);
}
