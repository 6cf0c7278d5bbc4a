using Engine;
using Nimbril;
using Nimbril.Actions;

/// <summary>A chest in a popup. A tap shows what it holds until the next touch; claimed, it shrinks away.</summary>
public sealed class ItemChestAdventure : Component
{
    private const float DurationScale = 0.12f;
    private const float DurationPunch = 0.08f;
    private const float Swelling = 1.2f;

    private GameObject _rewards = null!;
    private bool _isViewRewards;
    private bool _isHiding;

    public void Build(int indexZone)
    {
        gameObject.Image(UIFactory.GetAdventureChets(indexZone)).Sized(150, 150).Pressable(ViewRewards);
        _rewards = gameObject.RectChild("Rewards").Image("ui/bubble-box").Sized(280, 124).Anchored(Anchor.Top, 0, 124);
        var mark = _rewards.RectChild("Mark").Image(Color.White).Sized(48, 48).Anchored(Anchor.TopRight, 12, 12).GetComponent<Image>()!;
        _rewards.RectChild("Items").Stretched().RewardRow(84).gameObject
            .With<RushReward>(reward => (reward.IndexReward, reward.ImageLock, reward.OnClaimed) = (indexZone, mark, OnClaimed));
        // Not hidden: its list must hear of the claim.
        _rewards.Scaled(0);
    }

    public void ViewRewards()
    {
        if (_isViewRewards)
            return;
        _isViewRewards = true;
        _rewards.StopAllActions();
        _rewards.ScaleTo(Swelling, DurationScale, () => _rewards.ScaleTo(1, DurationPunch));
    }

    public void HideReward()
    {
        _isHiding = true;
        _rewards.StopAllActions();
        _rewards.ScaleTo(Swelling, DurationScale, () => _rewards.ScaleTo(0, DurationScale, () => _isViewRewards = _isHiding = false));
    }

    public void OnClaimed() => gameObject.ScaleTo(0, DurationScale, () => gameObject.SetActive(false));

    protected override void OnFrame()
    {
        if (_isViewRewards && !_isHiding && Input.Touch is { Phase: TouchPhase.Began })
            HideReward();
    }
}

/// <summary>No screen of the game carries these views; the gallery does.</summary>
[Template("Samples/ChallengeViews")]
internal sealed class ChallengeViewsSample : Component, IBuildsItself
{
    public void Build()
    {
        var sheet = gameObject.Stretched().RectChild("Sheet").Image("ui/panel").Sized(680, 460);
        for (var i = 0; i < RushManager.TotalZone; i++)
            sheet.RectChild($"Chest{i + 1}").Anchored(Anchor.Center, (i - 1) * 190, 0).AddComponent<ItemChestAdventure>().Build(i);
        sheet.RectChild("EventIcon").Image("icons/icon-star-full").Sized(56, 56).Anchored(Anchor.Bottom, -130, 57).With<SetEventIcon>();
        var time = sheet.RectChild("Time").Sized(300, 50).Anchored(Anchor.Bottom, 0, 60).Text("00:00:00", 34, PopupBuilding.Ink);
        time.With<TimeCountdown>(countdown => countdown.Label = time.GetComponent<UiText>()).With<TextEventCooldown>();
    }
}
