namespace Pellwright.Server;

/// <summary>Something that the support wants done for this player.</summary>
/// <param name="Command">See <see cref="Nimbril.CommandHelper"/>.</param>
public sealed record RemoteCommandData(string CommandID, string Command, string Title, string Message);
