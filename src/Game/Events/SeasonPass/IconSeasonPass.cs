using System;
using Engine;
using Nimbril;

[HomeIcon(HomeSide.Right, 10)]
public sealed class IconSeasonPass : BaseIconEvent
{
    public override Type PopupType => typeof(ISeasonPass);

    protected internal override int WonPoints { get => MainMenu.SeasonPoints; set => MainMenu.SeasonPoints = value; }

    protected override bool IsRunning => GamePrefs.DuringSeason;

    protected override bool HasBundles => SeasonAssetBundle.HasBoth;

    protected override DateTime? _EndTime => GamePrefs.SeasonEndTime;

    protected override string? Title => SeasonConfigsAssetBundle.GetTitle();

    protected override Sprite? _SpriteIcon => SeasonAssetBundle.SagaIcon;

    protected override Sprite? CollectIcon => SeasonAssetBundle.CollectIcon;

    protected override bool IsSomethingWaiting
        => SeasonConfigsAssetBundle.HasUnlockMilestoneSeasonPass(GamePrefs.SeasonCurrentMilestone, GamePrefs.SeasonPoints)
            || SeasonTrack.Free.HasUnClaimReward || SeasonTrack.Silver.HasUnClaimReward || SeasonTrack.Golden.HasUnClaimReward;

    internal override bool Join() => RemoteConfig.SeasonEnabled && GamePrefs.HasNewSeason;

    protected override void LoadBundles(Callback<bool> callback) => SeasonAssetBundle.LoadWithConfigs(callback);

    protected override void OpenEvent() => SeasonTrack.OpenPass(null, null);
}
