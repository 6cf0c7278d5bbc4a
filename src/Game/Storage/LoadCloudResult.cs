namespace Nimbril;

public enum LoadCloudResult
{
    None = 0,
    Success,
    Failed,
    NotReady,
    RequireUpdateVersion,
}
