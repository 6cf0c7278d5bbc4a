using Engine;

namespace Nimbril;

/// <content>Help in the middle of a level for watching a video: a joker, or another colour for the waiting car.</content>
public sealed partial class MainGame
{
    /// <param name="type">The joker or the change of colour.</param>
    public bool HasVideo(BoosterType type) => type == BoosterType.Joker
        ? RemoteConfig.VideoAddBoosterEnabled && GamePrefs.HasVideoAddBooster()
        : GamePrefs.MaxLevel >= RemoteConfig.VideoChangeCarUnlockLevel && GameController.CheckShowVideoChangeCar();

    /// <inheritdoc cref="HasVideo"/>
    public void OnVideoClicked(BoosterType type)
    {
        if (!Interactable || IsGuided || !HasVideo(type))
            return;
        CancelBooster();
        // Nobody should watch a video for nothing.
        if (type == BoosterType.ChangeCar && !CanChangeMoveCar())
        {
            PanelHelper.ShowNoticeMessage(TextID.Message_No_Other_Colour);
            return;
        }
        SetInteractable(false);
        StopPrompts();
        AdsManager.ShowRewardedAd(result =>
        {
            if (!this.Exists())
                return;
            if (result.IsRewarded())
                PayVideo(type);
            SetInteractable(true);
            InitIdle();
        });
    }

    private void PayVideo(BoosterType type)
    {
        if (type == BoosterType.Joker)
        {
            GamePrefs.NextVideoAddBooster();
            ReplaceMoveCar(new MoveCarData(CarType.Joker, MoveCarSourceType.Video));
        }
        else
        {
            GameController.OnUseVideoChangeCar();
            ChangeMoveCar();
        }
        SoundManager.PlaySound(SoundFactory.CollectItemReward);
        AnalyticsManager.LogShowRewardedVideo(type == BoosterType.Joker
            ? RewardedVideoFromType.AddBooster
            : RewardedVideoFromType.ChangeCar);
    }
}
