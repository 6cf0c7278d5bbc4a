using Engine;
using Pellwright.Server;

namespace Nimbril;

/// <summary>For whom a tournament is looked for.</summary>
public sealed record TournamentUserInfo(string? UserID, int MaxLevel)
{
    public int Platform { get; } = PellwrightServer.PlatformNumber;

    public string AppVersion { get; } = Device.Version;
}
