/*
 * Builds a digit from two child pictures, outline and digit, and hands their renderers to one
 * component on the root.
 */
using Engine;

namespace Nimbril;

/// <summary>One digit of a score.</summary>
[Template("Effects/DigitOutlineSprite")]
public sealed class DigitOutlineSpriteEffect : Effect
{
    protected override bool IsKept => true;

    protected override void Draw(GameObject root)
    {
        var digit = root.AddComponent<DigitOutlineSprite>();
        digit.OutlineRenderer = root.Child("outline").Picture().GetComponent<SpriteRenderer>();
        digit.DigitRenderer = root.Child("digit").Picture().GetComponent<SpriteRenderer>();
        // Both renderers are assigned before the order is set.
        digit.SetSortingOrder(SortingOrders.Score);
    }
}
