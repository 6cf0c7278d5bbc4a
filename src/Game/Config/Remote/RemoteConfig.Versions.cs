using System.Linq;

namespace Nimbril;

/// <summary>Which versions of the game may run.</summary>
public static partial class RemoteConfig
{
    private static readonly IntController _requiredVersion = new("required_version", 0);
    private static readonly StringController _forceUpdateVersions = new("force_update_versions", "");

    /// <summary>Whether this version of the game is too old to run.</summary>
    public static bool IsForceUpdate(int version)
        => version < _requiredVersion.Value
            && (_forceUpdateVersions.Value.Length == 0
                || _forceUpdateVersions.Value.Split(',').Any(item => item.ToInt() == version));

    /// <summary>Takes effect at the next start.</summary>
    private static readonly BoolController _fbContinueMainThread = new("fb_continue_main_thread", false);
}
