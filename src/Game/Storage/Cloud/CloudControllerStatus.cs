namespace Nimbril;

public enum CloudControllerStatus
{
    Ready = 0,
    Loading,
    Saving,
}
