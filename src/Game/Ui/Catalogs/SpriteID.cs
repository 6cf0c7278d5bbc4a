/// <summary>Shared sprites.</summary>
public enum SpriteID
{
    Non = 0,
    IconDailyChest = 18,
    IconJoker = 19,
    IconClown = 20,
    IconPoliceCar = 21,
    IconStarChest = 22,
    IconJackpot = 23,
    IconRush = 24,
    IconLive = 25,
    IconCoin = 26,
    IconGarage = 27,
    IconOffer = 28,
    IconSpecialOffer = 29,
    IconVideo = 30,
    IconStar = 31,
    IconPiggy = 50,
    IconLuckyCard = 51,
}
