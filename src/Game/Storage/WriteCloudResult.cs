namespace Nimbril;

public enum WriteCloudResult
{
    None = 0,
    Success,
    Failed,
    NotReady,
}
