using Engine;

namespace Nimbril;

/// <content>The rush and the adventure.</content>
public sealed partial class UIFactory
{
    public static Sprite? SpriteIconTickRush => Resources.Load<Sprite>("ui/badge-tick");

    public static Sprite? SpriteIconLockRush => Resources.Load<Sprite>("icons/icon-lock");

    public static Sprite? LoseTicket => Resources.Load<Sprite>("icons/icon-ticket-torn");

    public static GameObject? LevelChallenge => Resources.Load<GameObject>(LevelChallengeTemplate.Path);

    public static Sprite? GetChallengeBigIcon(ChallengeType type)
        => Resources.Load<Sprite>(type == ChallengeType.Adventure ? "icons/icon-adventure" : "icons/icon-rush");

    /// <summary>They grow finer from zone to zone; beyond the third they stay so.</summary>
    public static Sprite? GetRushChets(int indexZone) => Resources.Load<Sprite>($"event-maps/present-{int.Clamp(indexZone + 1, 1, 3)}");

    /// <inheritdoc cref="GetRushChets"/>
    public static Sprite? GetAdventureChets(int indexZone) => Resources.Load<Sprite>($"event-maps/chest-{int.Clamp(indexZone + 1, 1, 3)}");
}
