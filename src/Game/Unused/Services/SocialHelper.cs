using Nimbril.SavedGame;

namespace Nimbril;

/// <summary>The player's account with the platform's own game service. Computers have none, so nobody signs in.</summary>
public static class SocialHelper
{
    public static bool Authenticated => false;

    public static string UserID => "";

    public static void Authenticate(AuthenticateCallback callback, float timeout) => callback(AuthenticateResult.Failed);
}
