using Nimbril;
using Nimbril.SavedGame;

namespace Pellwright.Server;

/// <content>Deleting the player.</content>
public static partial class ServerHelper
{
    private const string RemovedKey = "rm";

    /// <summary>Marks the user as removed on the server and, whatever that answers, deletes all that this device knows of him.</summary>
    public static void RemoveCurrentUserAndAddNewUser(Callback callback) => SetUserData(UserID ?? "", RemovedKey, "1", _ =>
    {
        UserData.ClearCurrentLocal();
        GameDataManager.ClearLocal();
        LocalPrefs.ClearAll();
        Server.Login(() => callback());
    });
}
