namespace Nimbril;

/// <summary>The rocket rise: points climb stages. Of two copies of an edition, the one at the higher stage counts.</summary>
public sealed class RocketRiseSaveData : BoardEventRecord
{
    private const int DefaultStage = 1;

    private int _currentStage = DefaultStage;
    private int _currentPoints;
    private int _totalPoints;

    private enum Flags
    {
        Started = 0,
        Ready,
        Ended = 10,
    }

    public int CurrentStage { get => _currentStage; set => Set(ref _currentStage, value); }
    public int CurrentPoints => _currentPoints;
    public int TotalPoints => _totalPoints;

    public override bool Ready { get => IsOn(Flags.Ready); set => SetOn(Flags.Ready, value); }
    public override bool Started { get => IsOn(Flags.Started); set => SetOn(Flags.Started, value); }
    public override bool Ended { get => IsOn(Flags.Ended); set => SetOn(Flags.Ended, value); }

    /// <summary>The total changes by as much, also downwards.</summary>
    public void SetPoints(int points)
    {
        Set(ref _totalPoints, _totalPoints + points - _currentPoints);
        Set(ref _currentPoints, points);
    }

    public void AddPoints(int points) => SetPoints(_currentPoints + points);

    protected override int Progress => CurrentStage;

    protected override void Exchange(Fields fields)
    {
        fields.Number("a", ref _currentStage, MergeRule.Greater, DefaultStage);
        fields.Number("b", ref _currentPoints, MergeRule.Greater);
        fields.Number("c", ref _totalPoints, MergeRule.Greater);
        fields.Flags("f");
        fields.EndTime("t");
    }

    protected override void LogFields()
    {
        StringHelper.Add("currentStage", _currentStage);
        StringHelper.CheckAdd("currentPoints", _currentPoints);
        StringHelper.CheckAdd("totalPoints", _totalPoints);
        LogFlags<Flags>();
    }
}
