using Engine;
using Nimbril;

/// <content>Around the rush.</content>
public static partial class PanelHelper
{
    public static void ShowRushLose(int level, Sprite? target, Callback? onAccept, Callback? onClose)
        => GetInstance<IRushLose>()?.OnShow(level, target, onAccept, onClose);

    /// <summary>A stage is won.</summary>
    public static void ShowRewardRush(Callback? ClaimReward, Callback? onClose) => GetInstance<IRewardRush>()?.OnShow(ClaimReward, onClose);

    public static void ShowRushAddMove(int boughtCount, Callback<int>? onKeepPlaying, Callback? onClose, bool hardLevel)
    {
        var popup = GetInstance<IRushAddMove>();
        ShowInstanceOffer(popup?.gameObject);
        popup?.OnShow(boughtCount, onKeepPlaying, onClose, hardLevel);
    }

    public static void ShowRushAddMoveOption(
        int boughtCount, Callback<int>? onKeepPlaying, Callback<int>? onWatchAds, Callback? onClose, bool hardLevel)
    {
        var popup = GetInstance<IRushAddMoveOption>();
        ShowInstanceOffer(popup?.gameObject);
        popup?.OnShow(boughtCount, onKeepPlaying, onWatchAds, onClose, hardLevel);
    }
}
