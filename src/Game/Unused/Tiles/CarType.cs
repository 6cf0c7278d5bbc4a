public enum CarType
{
    Red = 0,
    Green,
    Blue,
    Yellow,
    Purple,
    Mono,
}
