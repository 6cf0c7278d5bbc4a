using System;

namespace Nimbril;

/// <summary>
/// Three gifts a day for playing on, each some minutes after the one before, by the game's clock. The first look at the
/// series on a new day begins it anew.
/// </summary>
public sealed class OnlineGiftSaveData : SaveData
{
    public const int DefaultMilestone = 1;
    public const int MaxMilestone = 3;

    private bool _isUnlocked;
    private DateTime? _startTime;
    private int _milestone = DefaultMilestone;
    private DateTime? _rewardTime;

    /// <summary>Once the player has reached its level it stays so.</summary>
    public bool Unlocked
    {
        get
        {
            Set(ref _isUnlocked, _isUnlocked || GamePrefs.MaxLevel >= RemoteConfig.OnlineGiftUnlockLevel);
            return _isUnlocked;
        }
        set => Set(ref _isUnlocked, value);
    }

    public DateTime? StartTime { get => Today._startTime; set => Set(ref _startTime, value); }

    /// <summary>The gift that the player waits for, from 1.</summary>
    public int Milestone { get => Today._milestone; set => Set(ref _milestone, value); }

    /// <summary>When it is due.</summary>
    public DateTime? RewardTime { get => Today._rewardTime; set => Set(ref _rewardTime, value); }

    /// <summary>There is no more today.</summary>
    public bool Finished => Milestone > MaxMilestone;

    private OnlineGiftSaveData Today
    {
        get
        {
            CheckNewDay();
            return this;
        }
    }

    public void CheckNewDay()
    {
        var now = TimeHelper.Now;
        if (_startTime is { } start && !now.IsDayGreaterThan(start))
            return;
        StartTime = now;
        OnNewDay();
    }

    public void OnNewDay() => WaitFor(DefaultMilestone);

    /// <summary>After a gift was collected.</summary>
    public void NextMilestone() => WaitFor(Milestone + 1);

    private void WaitFor(int milestone)
    {
        Milestone = milestone;
        if (milestone <= MaxMilestone)
            RewardTime = TimeHelper.Now.AddMinutes(RemoteConfig.GetOnlineGiftMinutes(milestone));
    }

    public override bool IsDefault() => !_isUnlocked && _startTime is null && _milestone <= DefaultMilestone && _rewardTime is null;

    public override void SetDefault() => Deserialize("");

    public override string Serialize()
    {
        var values = KeyValueList.Shared;
        values.CheckAdd("a", _isUnlocked);
        values.CheckAdd("b", _startTime);
        values.CheckAdd("c", _milestone);
        values.CheckAdd("d", _rewardTime);
        return values.Serialize();
    }

    public override void Construct(string json) => (_isUnlocked, _startTime, _milestone, _rewardTime) = Read(json, DefaultMilestone);

    public override void Deserialize(string json) => (Unlocked, StartTime, Milestone, RewardTime) = Read(json, DefaultMilestone);

    public override bool IsEquals(string json) => (_isUnlocked, _startTime, _milestone, _rewardTime) == Read(json, noMilestone: 0);

    public override void SyncCloud(string cloudJson, out bool isLocalChanged, out bool isChangeCloud)
    {
        (isLocalChanged, isChangeCloud) = (false, false);
        var cloud = Read(cloudJson, noMilestone: 0);
        SyncUnlocked(ref _isUnlocked, cloud.IsUnlocked, ref isLocalChanged, ref isChangeCloud);
        SyncLatest(ref _startTime, cloud.StartTime, ref isLocalChanged, ref isChangeCloud);
        SyncLatest(ref _milestone, cloud.Milestone, ref isLocalChanged, ref isChangeCloud);
        SyncLatest(ref _rewardTime, cloud.RewardTime, ref isLocalChanged, ref isChangeCloud);
        if (isLocalChanged)
            OnChanged();
    }

    public override string GetLog(string json) => Describe(new OnlineGiftSaveData(), json);

    public override string ToString()
    {
        StringHelper.BeginAdd();
        StringHelper.Add("unlocked", _isUnlocked);
        StringHelper.CheckAdd("startTime", _startTime);
        StringHelper.Add("milestone", _milestone);
        StringHelper.CheckAdd("rewardTime", _rewardTime);
        return StringHelper.EndAdd();
    }

    private static (bool IsUnlocked, DateTime? StartTime, int Milestone, DateTime? RewardTime) Read(string json, int noMilestone)
    {
        var values = KeyValueList.Deserialize(json);
        return (values.GetBool("a"), values.GetDateTime("b"), values.GetInt("c", noMilestone), values.GetDateTime("d"));
    }
}
