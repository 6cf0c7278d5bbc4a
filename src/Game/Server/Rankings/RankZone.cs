namespace Pellwright.Server;

public enum RankZone
{
    Global,

    /// <summary>The player's country.</summary>
    Local,
}
