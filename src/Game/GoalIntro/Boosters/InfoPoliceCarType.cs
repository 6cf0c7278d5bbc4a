namespace Nimbril;

public enum InfoPoliceCarType
{
    Default,
    Snow,
    Grass,
    TireTray,
    Sculpture,
}
