using System.Collections.Generic;
using System.Linq;

namespace Nimbril;

/// <summary>A lucky card: its reward, and how likely it is.</summary>
public sealed class CardData(Dictionary<string, object> row) : BaseRewardData(row)
{
    public readonly int ratio = (int)row[Configs.CSV_RATIO];
    public readonly int freeRatio = (int)row[Configs.CSV_FREE_RATIO];

    /// <summary>Grows the ratio each time the card is not drawn.</summary>
    public readonly int bonusRatio = (int)row[Configs.CSV_BONUS_RATIO];
    public readonly int freeBonusRatio = (int)row[Configs.CSV_FREE_BONUS_RATIO];

    public ItemData ItemData => listItem.FirstOrDefault();

    public int GetRatio(bool isFree) => isFree ? freeRatio : ratio;

    public int GetBonusRatio(bool isFree) => isFree ? freeBonusRatio : bonusRatio;
}
