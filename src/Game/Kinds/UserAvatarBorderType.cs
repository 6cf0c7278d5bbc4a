public enum UserAvatarBorderType
{
    White = 0,
    Purple,
    Green,
    Blue,
    RedStars,
    PurpleStars,
    Silver,
    Golden,
    XmasCandy,
    Limit,
}
