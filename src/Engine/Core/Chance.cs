namespace Engine;

/// <summary>
/// The running game's dice. The rules of play draw from here only, so that a level replays exactly from its seed;
/// what merely looks random draws from <see cref="Effects"/>.
/// </summary>
public static class Chance
{
    public static Dice Rules => Game.Current.Rules;

    public static Dice Effects => Game.Current.Effects;

    /// <summary>From 0 to 1, both included.</summary>
    public static float Value => Rules.Value;

    /// <summary>From min up to, but without, max; min when there is nothing between them.</summary>
    public static int Range(int min, int max) => Rules.Range(min, max);

    public static float Range(float min, float max) => Rules.Range(min, max);

    public static void Seed(ulong seed) => Rules.Seed(seed);
}
