namespace Pellwright.Server;

/// <summary>A user id with the text of a command for it.</summary>
public sealed record UserIDCommand(string UserID = "", string Command = "")
{
    public override string ToString() => $"{UserID}:\"{Command}\"";
}
