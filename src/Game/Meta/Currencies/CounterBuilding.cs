using Engine;

namespace Nimbril;

/// <summary>
/// Short calls that make counters: a pill with the icon over its left end and a plus on its right. Each takes the flights
/// of its kind, and a tap anywhere on it offers more.
/// </summary>
public static class CounterBuilding
{
    private const float Height = 52;
    private const float IconSize = 68;

    public static GameObject CoinCounter(this GameObject parent, float width = 190) => parent.Counter<UserCoins>("Coins", width);

    public static GameObject LivesCounter(this GameObject parent, float width = 190)
    {
        var lives = parent.RefillCounter<UserLives>("Lives", width, out var icon);
        lives.TextNumber = icon.RectChild("Number").Stretched(6, 0, 6, 6).Number(32, ColorType.Red);
        lives.Icon = icon.Collects(ItemType.UnlimitedLive, ItemType.MaxLive).GetComponent<Image>()!;
        return lives.Shown();
    }

    /// <summary>A number would be lost on the narrow ticket with its star, so it has a badge.</summary>
    public static GameObject TicketCounter(this GameObject parent, float width = 190)
    {
        var tickets = parent.RefillCounter<UserTicket>("Tickets", width, out var icon);
        tickets.TextNumber = icon.RectChild("Badge").Image("ui/badge").Sized(44, 44).Anchored(Anchor.BottomRight, 0, -8)
            .RectChild("Number").Stretched(4, 0, 4, 4).Number(26, ColorType.Red);
        return tickets.Shown();
    }

    /// <summary>For any plain counter, such as <see cref="UserBrainOutTicket"/>.</summary>
    public static GameObject Counter<T>(this GameObject parent, string name, float width = 190, bool hasPlus = true)
        where T : UserCounter, new()
    {
        var counter = parent.Pill<T>(name, width, hasPlus, out _, out var text);
        counter.TextNumber = text;
        return counter.Shown();
    }

    /// <summary>The time stands in the pill; the caller puts the number on the icon.</summary>
    private static T RefillCounter<T>(this GameObject parent, string name, float width, out GameObject icon)
        where T : UserRefillCounter, new()
    {
        var counter = parent.Pill<T>(name, width, hasPlus: true, out icon, out var text);
        counter.Countdown = counter.gameObject.AddComponent<RefillCountdown>();
        counter.Countdown.TextCooldown = text;
        return counter;
    }

    /// <summary>Hidden, so that the counter wakes only when it has all its parts.</summary>
    private static T Pill<T>(this GameObject parent, string name, float width, bool hasPlus, out GameObject icon, out GameObject text)
        where T : UserCounter, new()
    {
        var pill = parent.RectChild(name).Hidden().Image("ui/pill").Sized(width, Height);
        var counter = pill.AddComponent<T>();
        text = pill.RectChild("Text").Stretched(IconSize - 16, 0, hasPlus ? 44 : 16, 2).Number(27, ColorType.Non);
        icon = pill.RectChild("Icon").Image(UIFactory.GetSpriteItemRewards(counter.ItemType)).Sized(IconSize, IconSize)
            .Anchored(Anchor.Left, -16).Collects(counter.ItemType);
        if (!hasPlus)
            return counter;
        pill.RectChild("Plus").Image("ui/badge-plus").Sized(48, 48).Anchored(Anchor.Right, 6);
        pill.Pressable(counter.ClickButton);
        return counter;
    }

    private static GameObject Shown(this UserCounter counter)
    {
        counter.gameObject.SetActive(true);
        return counter.gameObject;
    }
}
