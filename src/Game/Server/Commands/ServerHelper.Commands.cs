using System.Collections.Generic;
using Nimbril;

namespace Pellwright.Server;

/// <content>The commands of the support.</content>
public static partial class ServerHelper
{
    /// <summary>Null when there are none, or none to be had. A guest gets none of those that are meant for the account.</summary>
    public static void GetCommands(Callback<List<RemoteCommandData>?> callback)
    {
        if (CurrentPlayer.HasAccount)
            Server.GetCommands(UserID, (commands, _) => callback(commands.IsNullOrEmpty() ? null : commands));
        else
            callback(null);
    }

    public static void SetCommandExecuted(string commandID) => Server.SetCommandExecuted(commandID, null);
}
