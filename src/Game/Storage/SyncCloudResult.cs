namespace Nimbril;

public enum SyncCloudResult
{
    None = 0,
    Success,
    Failed,
    NotReady,
    RequireUpdateVersion,
}
