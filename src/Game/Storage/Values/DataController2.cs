using System;
using System.Collections.Generic;
using Engine;

namespace Nimbril;

/// <summary>One value of the player: kept in its group's file and merged with the server's copy.</summary>
public abstract class DataController2
{
    private GroupDataController? _group;
    private bool _isDirty;
    private bool _isSent;

    /// <summary>The value never leaves this device.</summary>
    public bool Local { get; protected set; }

    /// <summary>Whether the next save must write the value. Some are written each time.</summary>
    public virtual bool Dirty
    {
        get => _isDirty;
        set => _isDirty = value;
    }

    /// <summary>When it was last changed here, in seconds by this device's clock; 0 when the server has got all changes.</summary>
    internal long ChangedAt
    {
        get;
        set => (field, _isSent) = (value, false);
    }

    internal static long Now => Clock.UtcNow.Ticks / TimeSpan.TicksPerSecond;

    /// <summary>How much a change counts.</summary>
    public virtual int DirtyPoint => 1;

    public void Construct(GroupDataController group) => _group = group;

    /// <summary>Not a change: nothing is marked.</summary>
    public abstract void SetDefault();

    public abstract void AddKeys(List<string> keys);

    public abstract void ReadLocal(LocalDictionary dict);

    public abstract void WriteLocal(LocalDictionary dict);

    public abstract void ReadCloud(CloudController cloud);

    public abstract void WriteCloud(CloudController cloud);

    /// <summary>Gives both sides the merged value.</summary>
    public abstract void SyncCloud(CloudController cloud);

    /// <summary>The change is on its way to the server.</summary>
    internal void OnSent() => _isSent = true;

    /// <summary>The server has got what the last merge gave it.</summary>
    internal virtual void OnArrived()
    {
        if (_isSent)
            ChangedAt = 0;
    }

    /// <summary>Marks the change, once until the next save.</summary>
    protected void OnValueChanged()
    {
        ChangedAt = Now;
        _group?.ChangeCount += 1;
        if (_isDirty)
            return;
        _isDirty = true;
        _group?.AddDirtyPoints(DirtyPoint, isCloud: !Local);
    }
}
