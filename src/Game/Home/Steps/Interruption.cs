using Engine;

namespace Nimbril;

/// <summary>
/// What comes up by itself between two levels, be it an ad, a gift, an offer or an invitation: one thing at most. The rest waits for
/// the next time, but not for ever. What the player has just earned, like the gift for a new zone, and what can't wait come all the same.
/// </summary>
public static class Interruption
{
    private static readonly PerGame<bool> _hasCome = new();

    /// <summary>The gift for a new zone comes at the end of a visit, and nothing before it.</summary>
    public static bool HasRoom => !_hasCome.Value && !GamePrefs.ZoneReward;

    public static void Note() => _hasCome.Value = true;

    /// <summary>The player plays again.</summary>
    public static void Forget() => _hasCome.Value = false;
}
