using System.Collections.Generic;
using Nimbril;
using Pellwright;

/// <summary>Gives the player things, and shows them.</summary>
public interface IReward : IPopup
{
    IReward OnShowReward(List<ItemData> itemDatas, Callback? onClose);

    /// <summary>Offers the same once more for a video.</summary>
    void OnShowWatchAds(RewardedVideoFromType fromType, Callback<bool>? onAdsWatched);
}
