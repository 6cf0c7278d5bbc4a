using System;

namespace Nimbril;

/// <summary>A date, or null.</summary>
public sealed class DateTimeController2(string key, DateTimeSyncType2 syncType = DateTimeSyncType2.Latest)
    : GenericController2<DateTime?>(key, null, GetSyncFunc(syncType))
{
    private static Func<DateTime?, DateTime?, DateTime?> GetSyncFunc(DateTimeSyncType2 syncType) => syncType switch
    {
        DateTimeSyncType2.None => SyncFuncs2.Local,
        DateTimeSyncType2.LessThan => static (local, cloud) => local < cloud ? local : cloud ?? local,
        DateTimeSyncType2.GreaterThan => static (local, cloud) => local > cloud ? local : cloud ?? local,
        _ => SyncFuncs2.Latest,
    };

    /// <summary>The server's has no parts of a second, and must not count as another for that.</summary>
    public override void SyncCloud(CloudController cloud)
    {
        if (NextSyncFunc is not null || !cloud.GetString(Key).IsSame(JsonHelper.Serialize(Value)))
            base.SyncCloud(cloud);
    }

    protected override DateTime? Read(IDictionary store) => store.GetDateTime(Key);

    protected override void Write(IDictionary store, DateTime? value) => store.SetDateTime(Key, value);

    protected override bool IsInitialValue(DateTime? value) => value is null;

    protected override bool Equals(DateTime? a, DateTime? b) => a == b;
}
