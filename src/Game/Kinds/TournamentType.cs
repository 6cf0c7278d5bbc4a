namespace Nimbril;

public enum TournamentType
{
    Non = -1,
    StarRace,
    EasterRace,
    HalloweenRace,
    XmasRace,
    MedalRace,
}
