using Engine;
using Nimbril;
using Pellwright;

/// <summary>The lives for another try, at the corner of the retry button. A level shows them nowhere else.</summary>
public sealed class LivesLeft : UserCounter
{
    public override ItemType ItemType => ItemType.Live;

    protected override EventID ChangedEvent => EventID.LivesChanged;

    protected override int StoredValue => GamePrefs.Lives;

    /// <summary>Endless ones may be bought while it is shown.</summary>
    protected override void Show(int value)
    {
        var isEndless = GamePrefs.HasUnlimitedLives;
        GetComponent<Image>()!.Sprite = UIFactory.GetSpriteItemRewards(isEndless ? ItemType.UnlimitedLive : ItemType.Live);
        TextNumber!.SetActive(!isEndless);
        base.Show(value);
    }

    public static void AddTo(IPopup? popup)
    {
        if (popup?.transform.GetChildBFS("RetryButton", includeInactive: true) is not { } button
            || button.GetChildBFS("Lives", includeInactive: true) is not null)
            return;
        var heart = button.gameObject.RectChild("Lives").Hidden().Image("icons/icon-heart").Sized(92, 92).Anchored(Anchor.TopLeft, -46, 26);
        heart.AddComponent<LivesLeft>().TextNumber = heart.RectChild("Number").Stretched(6, 0, 6, 6).Number(44, ColorType.Red);
        heart.SetActive(true);
    }
}
