namespace Nimbril;

public enum InfoTowTruckType
{
    Default,
    Snow,
    TireTray,
    Sculpture,
}
