using System.Collections.Generic;
using Engine;
using Nimbril;

/// <summary>Timers grouped by the component that owns them, so that an owner can stop all of its own at once.</summary>
public sealed class DelayTimeManager : Singleton<DelayTimeManager>
{
    /// <summary>Marks a free slot, and a hole in a group.</summary>
    public const int DEFAULT_ID = -1;

    private readonly List<DelayTimeObject> _delayTimeDatas = [];
    private readonly Dictionary<int, Group> _delayGroups = [];
    private readonly Stack<Group> _listStorage = [];

    /// <summary>As a float it would stand still after some days: a frame is too short to change a sum that great.</summary>
    private double _currentTime;

    private int _currentID = 1;
    private int _delayCount;

    protected override void OnAwake() => Messenger.AddListener(EventID.StartLoadScene, OnStartLoadScene);

    public int AddDelayTime(Component owner, float timeStep, bool isOneTime, Callback? callback)
    {
        _delayCount++;
        var id = ++_currentID;
        if (!_delayGroups.TryGetValue(owner.Id, out var group))
            _delayGroups.Add(owner.Id, group = _listStorage.TryPop(out var spare) ? spare : new Group());
        group.Owner = owner;
        var hole = group.IDs.IndexOf(DEFAULT_ID);
        if (hole < 0)
            group.IDs.Add(id);
        else
            group.IDs[hole] = id;

        var slot = _delayTimeDatas.Find(static slot => slot is { IsFree: true, IsRetain: false });
        if (slot is null)
            _delayTimeDatas.Add(slot = new DelayTimeObject());
        slot.SetData(id, timeStep, _currentTime + timeStep, isOneTime, callback);
        return id;
    }

    public void StopDelay(Component owner, int id)
    {
        StopDelay(id);
        if (!_delayGroups.TryGetValue(owner.Id, out var group))
            return;
        for (var i = 0; i < group.IDs.Count; i++)
        {
            if (group.IDs[i] == id)
                group.IDs[i] = DEFAULT_ID;
        }
    }

    private void StopDelay(int id)
    {
        foreach (var slot in _delayTimeDatas)
        {
            if (slot.ID != id || slot.IsFree)
                continue;
            _delayCount--;
            slot.Stop();
            return;
        }
    }

    public void StopAllDelays(Component owner)
    {
        if (_delayGroups.Remove(owner.Id, out var group))
            StopGroup(group);
    }

    private void StopGroup(Group group)
    {
        foreach (var id in group.IDs)
        {
            if (id != DEFAULT_ID)
                StopDelay(id);
        }
        group.IDs.Clear();
        group.Owner = null;
        _listStorage.Push(group);
    }

    private void OnStartLoadScene()
    {
        _delayCount = 0;
        _delayGroups.Clear();
        foreach (var slot in _delayTimeDatas)
        {
            if (!slot.IsFree)
                slot.Stop();
        }
    }

    protected override void OnFrame()
    {
        _currentTime += Clock.DeltaTime;
        if (_delayCount <= 0)
            return;
        FreeGoneOwners();
        var count = _delayTimeDatas.Count;
        for (var i = 0; i < count; i++)
        {
            var slot = _delayTimeDatas[i];
            if (!slot.IsDue(_currentTime))
                continue;
            if (slot.OneTime)
                _delayCount--;
            slot.Finish();
        }
        foreach (var slot in _delayTimeDatas)
            slot.IsRetain = false;
    }

    /// <summary>An owner may be destroyed without stopping its timers; they must not call into it.</summary>
    private void FreeGoneOwners()
    {
        foreach (var (id, group) in _delayGroups)
        {
            if (group.Owner.Exists())
                continue;
            _delayGroups.Remove(id);
            StopGroup(group);
        }
    }

    private sealed class Group
    {
        public Component? Owner { get; set; }

        public List<int> IDs { get; } = [];
    }
}
