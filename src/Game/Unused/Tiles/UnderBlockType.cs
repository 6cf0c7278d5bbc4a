public enum UnderBlockType
{
    Snow = 0,
    Helipad,
    RockedPad,
    Runway,
    Runway2,
    TiresTray,
    Sculpture,
    BrokendRoad,
    AirlanderPad,
}
