namespace Nimbril;

public enum InfoRainbowBusType
{
    Default,
    Sculpture,
}
