namespace Nimbril;

/// <summary>The Christmas tree: points decorate it stage by stage, and each stage has a reward.</summary>
public sealed class XmasTreeDecorSaveData : EventRecord
{
    public const int DefaultStage = 1;

    private int _points;
    private int _totalPoints;
    private int _currentStage = DefaultStage;

    public enum Flags
    {
        Started = 0,
        ClaimedStage1Rewards,
        ClaimedStage2Rewards,
        ClaimedStage3Rewards,
        ClaimedStage4Rewards,
        ClaimedStage5Rewards,
        Ended = 10,
    }

    public int Points { get => _points; set => Set(ref _points, value); }
    public int TotalPoints { get => _totalPoints; set => Set(ref _totalPoints, value); }
    public int CurrentStage { get => _currentStage; set => Set(ref _currentStage, value); }

    public bool Started { get => IsOn(Flags.Started); set => SetOn(Flags.Started, value); }
    public bool Ended { get => IsOn(Flags.Ended); set => SetOn(Flags.Ended, value); }

    protected override void Reopen() => Ended = false;

    protected override bool IsIdKept => false;

    public bool IsOn(Flags flag) => IsOn((int)flag);
    public void SetOn(Flags flag, bool isOn) => SetOn((int)flag, isOn);

    /// <param name="stage">From 1.</param>
    public bool ClaimedStageRewards(int stage) => IsOn(stage);

    public void SetClaimedStageRewards(int stage, bool claimed) => SetOn(stage, claimed);

    protected override void Exchange(Fields fields)
    {
        fields.Number("a", ref _points);
        fields.Number("b", ref _totalPoints, MergeRule.Greater);
        fields.Number("c", ref _currentStage, MergeRule.Greater, DefaultStage);
        fields.Flags("f");
        fields.EndTime("g");
    }

    protected override void LogFields()
    {
        StringHelper.CheckAdd("points", _points);
        StringHelper.CheckAdd("totalPoints", _totalPoints);
        StringHelper.Add("currentStage", _currentStage);
        LogFlags<Flags>();
    }
}
