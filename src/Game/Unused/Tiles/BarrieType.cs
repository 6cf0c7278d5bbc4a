public enum BarrieType
{
    Barrie = 0,
    Folding,
    Barrie2,
    ToggleBarrie,
    PumpkinTree,
    Soil,
}
