namespace Nimbril;

/// <summary>The player's pictures that have a name of their own; the others go by number up to the limit.</summary>
public enum UserAvatarType
{
    PoliceGirl = 0,
    Mechanic = 1,
    Nurse = 2,
    Pilot = 3,
    PoliceBoy = 4,
    Pumpkin = 5,
    Turkey = 6,
    Dog = 7,
    DefaultGirl = 18,
    DefaultBoy = 19,
    Limit = 25,
}
