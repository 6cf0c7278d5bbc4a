namespace Nimbril;

public enum ReadCloudResult
{
    None = 0,
    Success,
    Failed,
    NotReady,
    RequireUpdateVersion,
}
