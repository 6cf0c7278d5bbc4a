using System.Collections.Generic;

namespace Nimbril;

/// <summary>One value of the player: kept in its group's file and merged with the server's copy.</summary>
public abstract class DataController2
{
    private GroupDataController? _group;
    private bool _isDirty;

    /// <summary>The value never leaves this device.</summary>
    public bool Local { get; protected set; }

    /// <summary>Whether the next save must write the value. Some are written each time.</summary>
    public virtual bool Dirty
    {
        get => _isDirty;
        set => _isDirty = value;
    }

    /// <summary>At any time in this run.</summary>
    internal bool WasChanged { get; private set; }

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

    /// <summary>Marks the change, once until the next save.</summary>
    protected void OnValueChanged()
    {
        WasChanged = true;
        if (_isDirty)
            return;
        _isDirty = true;
        _group?.AddDirtyPoints(DirtyPoint, isCloud: !Local);
    }
}
