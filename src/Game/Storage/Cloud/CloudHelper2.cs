using Engine;
using Nimbril.SavedGame;

namespace Nimbril;

/// <summary>The one server copy that the game uses, made when it is first needed.</summary>
public static class CloudHelper2
{
    private static readonly PerGame<CloudController?> _cloudController = new();

    public static CloudController CloudController
    {
        get
        {
            if (_cloudController.Value is null)
            {
                _cloudController.Value = new PellwrightCloudController();
                _cloudController.Value.Init();
            }
            return _cloudController.Value;
        }
    }

    public static string UserID => _cloudController.Value?.UserID ?? "";

    public static bool Authenticated => _cloudController.Value?.Authenticated ?? false;

    public static void Authenticate(AuthenticateCallback callback, float timeout = -1)
    {
        if (CloudController.Authenticated)
            callback(AuthenticateResult.Success);
        else
            CloudController.Authenticate(callback, timeout);
    }
}
