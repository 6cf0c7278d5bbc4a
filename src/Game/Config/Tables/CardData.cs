using System.Collections.Generic;
using System.Linq;

namespace Nimbril;

/// <summary>A lucky card: its reward, and how likely it is.</summary>
public sealed class CardData : BaseRewardData
{
    public readonly int ratio;
    public readonly int freeRatio;

    /// <summary>Grows the ratio each time the card is not drawn.</summary>
    public readonly int bonusRatio;
    public readonly int freeBonusRatio;

    public CardData(Dictionary<string, object> row)
        : base(row)
    {
        RequireItems();
        (ratio, freeRatio) = ((int)row[Configs.CSV_RATIO], (int)row[Configs.CSV_FREE_RATIO]);
        (bonusRatio, freeBonusRatio) = ((int)row[Configs.CSV_BONUS_RATIO], (int)row[Configs.CSV_FREE_BONUS_RATIO]);
    }

    public ItemData ItemData => listItem.FirstOrDefault();

    public int GetRatio(bool isFree) => isFree ? freeRatio : ratio;

    public int GetBonusRatio(bool isFree) => isFree ? freeBonusRatio : bonusRatio;
}
