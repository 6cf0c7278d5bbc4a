using System.Collections.Generic;
using Engine;
using Nimbril;

/// <summary>Timers grouped by the component that owns them, so that an owner can stop all of its own at once.</summary>
public sealed class DelayTimeManager : Singleton<DelayTimeManager>
{
    /// <summary>Marks a free slot, and a hole in a group.</summary>
    public const int DEFAULT_ID = -1;

    private readonly List<DelayTimeObject> _m_DelayTimeDatas = [];
    private readonly Dictionary<int, Group> _m_DelayGroups = [];
    private readonly Stack<Group> _m_ListStorage = [];
    private float _m_CurrentTime;
    private int _m_CurrentID = 1;
    private int _m_DelayCount;

    protected override void OnAwake() => Messenger.AddListener(EventID.StartLoadScene, OnStartLoadScene);

    public int AddDelayTime(Component owner, float timeStep, bool isOneTime, Callback? callback)
    {
        _m_DelayCount++;
        var id = ++_m_CurrentID;
        if (!_m_DelayGroups.TryGetValue(owner.Id, out var group))
            _m_DelayGroups.Add(owner.Id, group = _m_ListStorage.TryPop(out var spare) ? spare : new Group());
        group.Owner = owner;
        var hole = group.IDs.IndexOf(DEFAULT_ID);
        if (hole < 0)
            group.IDs.Add(id);
        else
            group.IDs[hole] = id;

        var slot = _m_DelayTimeDatas.Find(static slot => slot is { IsFree: true, IsRetain: false });
        if (slot is null)
            _m_DelayTimeDatas.Add(slot = new DelayTimeObject());
        slot.SetData(id, timeStep, _m_CurrentTime + timeStep, isOneTime, callback);
        return id;
    }

    public void StopDelay(Component owner, int id)
    {
        StopDelay(id);
        if (!_m_DelayGroups.TryGetValue(owner.Id, out var group))
            return;
        for (var i = 0; i < group.IDs.Count; i++)
        {
            if (group.IDs[i] == id)
                group.IDs[i] = DEFAULT_ID;
        }
    }

    private void StopDelay(int id)
    {
        foreach (var slot in _m_DelayTimeDatas)
        {
            if (slot.ID != id || slot.IsFree)
                continue;
            _m_DelayCount--;
            slot.Stop();
            return;
        }
    }

    public void StopAllDelays(Component owner)
    {
        if (_m_DelayGroups.Remove(owner.Id, out var group))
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
        _m_ListStorage.Push(group);
    }

    private void OnStartLoadScene()
    {
        _m_DelayCount = 0;
        _m_DelayGroups.Clear();
        foreach (var slot in _m_DelayTimeDatas)
        {
            if (!slot.IsFree)
                slot.Stop();
        }
    }

    protected override void OnFrame()
    {
        _m_CurrentTime += Clock.DeltaTime;
        if (_m_DelayCount <= 0)
            return;
        FreeGoneOwners();
        var count = _m_DelayTimeDatas.Count;
        for (var i = 0; i < count; i++)
        {
            if (!_m_DelayTimeDatas[i].IsFree && _m_DelayTimeDatas[i].CheckEndTime(_m_CurrentTime))
                _m_DelayCount--;
        }
        foreach (var slot in _m_DelayTimeDatas)
            slot.IsRetain = false;
    }

    /// <summary>An owner may be destroyed without stopping its timers; they must not call into it.</summary>
    private void FreeGoneOwners()
    {
        foreach (var (id, group) in _m_DelayGroups)
        {
            if (group.Owner.Exists())
                continue;
            _m_DelayGroups.Remove(id);
            StopGroup(group);
        }
    }

    private sealed class Group
    {
        public Component? Owner { get; set; }

        public List<int> IDs { get; } = [];
    }
}
