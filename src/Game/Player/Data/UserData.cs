using Engine;

namespace Nimbril;

/// <summary>
/// Every value of the player that is kept and exchanged with the game server. It only stores, marks and merges; the
/// rules of the game stand in <see cref="GamePrefs"/>, through which nearly everybody reads and changes it.
/// </summary>
public static partial class UserData
{
    /// <summary>The version of the data that this build writes.</summary>
    public const int CurrentVersion = 0;

    /// <summary>The lowest version of the game that may read it.</summary>
    public const int RequiredVersion = 0;

    private static readonly PerGame<Common> _common = new(() => new Common());
    private static readonly PerGame<Progress> _progress = new(() => new Progress());
    private static readonly PerGame<Score> _score = new(() => new Score());
}
