namespace Nimbril;

/// <content>Points for what happens on the board.</content>
public static partial class Configs
{
    public const int Combo1Score = 300;
    public const int Combo2Score = 600;
    public const int Combo3Score = 900;

    // Cars that leave in one move, from which a combo begins.
    public const int ComboCar1 = 6;
    public const int ComboCar2 = 9;
    public const int ComboCar3 = 12;

    public const int CarScore = 50;

    /// <param name="matching">The number of cars that match.</param>
    public static int GetMatchingScore(int matching) => matching switch
    {
        <= 3 => 150,
        4 => 240,
        5 => 350,
        6 => 480,
        _ => 630,
    };

    /// <summary>The combo that this many cars make, from 0; -1 for none.</summary>
    public static int GetComboCar(int car) => car switch
    {
        >= ComboCar3 => 2,
        >= ComboCar2 => 1,
        >= ComboCar1 => 0,
        _ => -1,
    };
}
