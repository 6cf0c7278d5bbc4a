namespace Nimbril;

/// <summary>The season pass: points unlock stages, each with a reward on three tracks.</summary>
public sealed class SeasonSaveData : EventRecord
{
    private int _points;
    private int _currentMilestone;
    private int _claimedFreeRewards;
    private int _claimedSilverRewards;
    private int _claimedGoldRewards;

    private enum Flags
    {
        Started = 0,
        BoughtSilver,
        BoughtGold,
        Ended,
        ClaimedEndRewards,
    }

    public int Points { get => _points; set => Set(ref _points, value); }

    /// <summary>The last stage that the player was shown as reached.</summary>
    public int CurrentMilestone { get => _currentMilestone; set => Set(ref _currentMilestone, value); }

    public bool Started { get => IsOn(Flags.Started); set => SetOn(Flags.Started, value); }
    public bool Ended { get => IsOn(Flags.Ended); set => SetOn(Flags.Ended, value); }
    public bool ClaimedEndRewards { get => IsOn(Flags.ClaimedEndRewards); set => SetOn(Flags.ClaimedEndRewards, value); }

    // A pass counts while its season runs.
    public bool BoughtSilver { get => IsOn(Flags.BoughtSilver) && Started && !Ended; set => SetOn(Flags.BoughtSilver, value); }
    public bool BoughtGold { get => IsOn(Flags.BoughtGold) && Started && !Ended; set => SetOn(Flags.BoughtGold, value); }
    public bool BoughtSeasonPass => BoughtSilver || BoughtGold;

    public bool ClaimedFreeRewards(int milestone) => FlagHelper.IsOn(_claimedFreeRewards, milestone);
    public bool ClaimedSilverRewards(int milestone) => FlagHelper.IsOn(_claimedSilverRewards, milestone);
    public bool ClaimedGoldRewards(int milestone) => FlagHelper.IsOn(_claimedGoldRewards, milestone);

    public void SetClaimedFreeRewards(int milestone, bool isClaimed)
        => Set(ref _claimedFreeRewards, FlagHelper.Set(_claimedFreeRewards, milestone, isClaimed));

    public void SetClaimedSilverRewards(int milestone, bool isClaimed)
        => Set(ref _claimedSilverRewards, FlagHelper.Set(_claimedSilverRewards, milestone, isClaimed));

    public void SetClaimedGoldRewards(int milestone, bool isClaimed)
        => Set(ref _claimedGoldRewards, FlagHelper.Set(_claimedGoldRewards, milestone, isClaimed));

    protected override void Reopen() => Ended = ClaimedEndRewards = false;

    protected override bool IsOwed
        => Started && !ClaimedEndRewards && TimeHelper.Now < EndTime?.AddDays(RemoteConfig.SeasonGetRewardDay);

    protected override bool IsIdKept => false;

    protected override void Exchange(Fields fields)
    {
        fields.Number("a", ref _points, MergeRule.Greater);
        fields.Number("b", ref _currentMilestone, MergeRule.Greater);
        fields.Number("c", ref _claimedFreeRewards, MergeRule.Union);
        fields.Number("d", ref _claimedSilverRewards, MergeRule.Union);
        fields.Number("e", ref _claimedGoldRewards, MergeRule.Union);
        fields.Flags("f");
        fields.EndTime("g");
    }

    protected override void LogFields()
    {
        StringHelper.CheckAdd("points", _points);
        StringHelper.CheckAdd("currentMilestone", _currentMilestone);
        StringHelper.CheckAdd("claimedFreeRewards", FlagHelper.GetMaxBitAndOffBits(_claimedFreeRewards));
        StringHelper.CheckAdd("claimedSilverRewards", FlagHelper.GetMaxBitAndOffBits(_claimedSilverRewards));
        StringHelper.CheckAdd("claimedGoldRewards", FlagHelper.GetMaxBitAndOffBits(_claimedGoldRewards));
        LogFlags<Flags>();
    }
}
