/*
 * Exposes the state of rewards, the piggy bank, chests and the gift code as properties over the
 * entries in _values, with no checks or limits of their own. Times are nullable, so callers must
 * handle one that is not set.
 */
using System;

namespace Nimbril.SavedGame;

/// <content>Rewards, events, mini games and videos.</content>
public sealed partial class GameData
{
    public DateTime? NextVideoTradeItemTime
    {
        get => _values.NextVideoTradeItemTime.Value;
        set => _values.NextVideoTradeItemTime.Value = value;
    }
    public int IndexEventReward { get => _values.IndexEventReward.Value; set => _values.IndexEventReward.Value = value; }

    public DateTime? NextOpenPiggyTime { get => _values.NextOpenPiggyTime.Value; set => _values.NextOpenPiggyTime.Value = value; }
    /// <summary>
    /// A number despite its name, as is the one for the full piggy, so callers have to compare it
    /// instead of testing it directly.
    /// </summary>
    public int IsClaimedHalfPiggy { get => _values.IsClaimedHalfPiggy.Value; set => _values.IsClaimedHalfPiggy.Value = value; }
    public int IsClaimedFullPiggy { get => _values.IsClaimedFullPiggy.Value; set => _values.IsClaimedFullPiggy.Value = value; }
    public int CountStarChest { get => _values.CountStarChest.Value; set => _values.CountStarChest.Value = value; }
    public DateTime? StarChestStartTime { get => _values.StarChestStartTime.Value; set => _values.StarChestStartTime.Value = value; }
    public DateTime? FreeChestReadyTime { get => _values.FreeChestReadyTime.Value; set => _values.FreeChestReadyTime.Value = value; }
    public string FreeGiftCode { get => _values.FreeGiftCode.Value; set => _values.FreeGiftCode.Value = value; }
    public int ClaimedStartRewards { get => _values.ClaimedStartRewards.Value; set => _values.ClaimedStartRewards.Value = value; }
}
