namespace Nimbril;

/// <summary>What can be taken along into a level.</summary>
public enum BeginItemType
{
    Non = -1,
    NextCar,
    AddMove,
    DoubleMana,
}
