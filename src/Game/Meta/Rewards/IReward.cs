using System.Collections.Generic;
using Nimbril;
using Pellwright;

/// <summary>Gives the player things, and shows them. They are booked before any of these calls returns.</summary>
public interface IReward : IPopup
{
    IReward OnShowReward(List<ItemData> itemDatas, Callback? onClose);

    /// <param name="title">Isn't shown: all rewards have the same one.</param>
    void OnShowReward(List<ItemData> itemDatas, string title, Callback? onClose);

    /// <summary>Only shows them: the caller has granted them.</summary>
    IReward OnShowReward2(List<ItemData> itemDatas, Callback? onClose);

    void OnShowReward(ItemData itemData, Callback? onClose);

    /// <inheritdoc cref="OnShowReward(List{ItemData}, string, Callback?)"/>
    void OnShowReward(ItemData itemData, string title, Callback? onClose);

    /// <summary>Offers the rewards of the last call once more, for a video.</summary>
    void OnShowWatchAds(RewardedVideoFromType fromType, Callback<bool>? onAdsWatched);
}
