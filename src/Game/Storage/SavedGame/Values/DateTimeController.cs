using System;

namespace Nimbril.SavedGame;

/// <summary>Which of two dates counts. Any date wins over none.</summary>
public enum DateTimeSyncType
{
    /// <summary>Each side keeps its own.</summary>
    None = 0,
    Earlier,
    Later,

    /// <summary>That of the side that was saved later.</summary>
    Latest,
}

/// <summary>A date or null. Dates up to half a second apart count as the same.</summary>
public sealed class DateTimeController : PropertyController
{
    private readonly DateTimeSyncType _syncType;
    private DateTime? _dateTime;

    public DateTimeController(string key, DateTimeSyncType syncType) : base(key)
        => (_syncType, LocalOnly) = (syncType, syncType == DateTimeSyncType.None);

    public DateTime? Value
    {
        get => _dateTime;
        set => Change(ref _dateTime, value, (_dateTime, value) is ({ } old,
            { } date) ? TimeHelper.Compare(old, date) == 0 : _dateTime == value);
    }

    public override void SetDefault() => Value = null;

    public override bool IsDefault() => _dateTime is null;

    public override void ReadCloud() => Value = CloudHelper.GetDateTime(Key);

    public override void WriteCloud() => CloudHelper.SetDateTime(Key, _dateTime);

    public override bool CheckWriteCloud() => CheckWriteCloud(_dateTime.ToSaveString());

    public override bool SyncCloud()
    {
        var cloud = CloudHelper.GetDateTime(Key);
        var localLead = (_dateTime, cloud) switch
        {
            (null, null) => 0,
            (null, _) => -1,
            (_, null) => 1,
            ({ } here, { } there) => GetLocalLead(here, there),
        };
        if (localLead > 0)
            WriteCloud();
        return Change(ref _dateTime, cloud, isSame: localLead >= 0);
    }

    /// <summary>Above 0 this device's date counts, below 0 the cloud's.</summary>
    private int GetLocalLead(DateTime local, DateTime cloud) => _syncType switch
    {
        DateTimeSyncType.Earlier => TimeHelper.Compare(cloud, local),
        DateTimeSyncType.Later => TimeHelper.Compare(local, cloud),
        DateTimeSyncType.Latest => SyncFuncs.LocalLatest ? 1 : -1,
        _ => 0,
    };

    public override string Serialize() => ToItem(_dateTime.ToSaveString());

    public override void Deserialize(KeyValueList keyValues) => Value = keyValues.GetDateTime(Key);
}
