/*
 * Holds one layout of cards and reads out their ratios in card order, so an index means the same
 * card in each result.
 */
using System;
using System.Collections.Generic;

namespace Nimbril;

/// <summary>The nine cards that lie on the table together.</summary>
public sealed record LuckyCardsData(CardData[] luckyCardsData)
{
    public const int CardCount = 9;

    public int[] Ratios => Array.ConvertAll(luckyCardsData, card => card.ratio);

    public int[] FreeRatios => Array.ConvertAll(luckyCardsData, card => card.freeRatio);

    public List<int> GetStartRatioes() => [.. Ratios];

    public List<int> GetStartFreeRatioes() => [.. FreeRatios];

    /// <summary>
    /// An index outside means the nearest card: 12 among nine cards gives the one at 8.
    /// </summary>
    public int GetBonusRatio(int index, bool isFree) => luckyCardsData.ForceGet(index)!.GetBonusRatio(isFree);
}
