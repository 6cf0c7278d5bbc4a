namespace Nimbril;

public enum SaveCloudResult
{
    None = 0,
    Success,
    Failed,
    NotReady,
}
