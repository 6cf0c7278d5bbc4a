using System;
using Engine;

namespace Nimbril;

/// <content>The pictures of what the shop sells.</content>
public sealed partial class SpriteFactory
{
    private const int LargestPile = 9;

    /// <summary>0 is for the video; from 1 on the piles grow.</summary>
    public static Sprite? GetSpriteIconIAP(int index) => Load($"shop/coins-{Math.Min(index, LargestPile)}");

    /// <param name="index">See <see cref="PiggyBank.GetStage"/>.</param>
    public static Sprite? GetSpriteIconPiggyBank(int index) => Load($"shop/piggy-{index}");
}
