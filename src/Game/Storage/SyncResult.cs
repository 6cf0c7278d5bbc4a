namespace Nimbril;

public enum SyncResult
{
    None = 0,
    UnknownVersion,
    DataChanged,
    AccountChanged,
    CloudSaveFound,
}
