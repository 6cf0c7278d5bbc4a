namespace Nimbril;

/// <summary>Settings that can change without a new version of the game.</summary>
public static partial class RemoteConfig
{
    public static bool LogSaveError => true;
}
