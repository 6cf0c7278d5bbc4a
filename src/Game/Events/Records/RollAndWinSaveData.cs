namespace Nimbril;

/// <summary>Roll and win: points become dice, dice move a token around a ring, laps complete stages.</summary>
public sealed class RollAndWinSaveData : BoardEventRecord
{
    private const int DefaultStage = 1;

    private int _points;
    private int _totalPoints;
    private int _currentStage = DefaultStage;
    private int _currentLap;
    private int _currentCell;
    private int _dices;
    private int _rollCount;

    private enum Flags
    {
        Started = 0,
        PlayedTutorial,
        BoughtOffer1,
        BoughtOffer2,
        Ready,
        Ended = 10,
    }

    /// <summary>Not yet changed into dice.</summary>
    public int Points => _points;

    public int TotalPoints => _totalPoints;
    public int CurrentStage { get => _currentStage; set => Set(ref _currentStage, value); }
    public int CurrentLap { get => _currentLap; set => Set(ref _currentLap, value); }
    public int CurrentCell { get => _currentCell; set => Set(ref _currentCell, value); }
    public int Dices { get => _dices; set => Set(ref _dices, value); }
    public int RollCount { get => _rollCount; set => Set(ref _rollCount, value); }

    public override bool Ready { get => IsOn(Flags.Ready); set => SetOn(Flags.Ready, value); }
    public override bool Started { get => IsOn(Flags.Started); set => SetOn(Flags.Started, value); }
    public override bool Ended { get => IsOn(Flags.Ended); set => SetOn(Flags.Ended, value); }
    public bool PlayedTutorial { get => IsOn(Flags.PlayedTutorial); set => SetOn(Flags.PlayedTutorial, value); }
    public bool BoughtOffer1 { get => IsOn(Flags.BoughtOffer1); set => SetOn(Flags.BoughtOffer1, value); }
    public bool BoughtOffer2 { get => IsOn(Flags.BoughtOffer2); set => SetOn(Flags.BoughtOffer2, value); }

    /// <summary>Points that are spent stay in the total.</summary>
    public void SetPoints(int points)
    {
        if (points > _points)
            Set(ref _totalPoints, _totalPoints + points - _points);
        Set(ref _points, points);
    }

    protected override void Exchange(Fields fields)
    {
        fields.Number("a", ref _points);
        fields.Number("a2", ref _totalPoints, MergeRule.Greater);
        // Lap and cell mean something only with their stage.
        var place = fields.SideWithMore("b", _currentStage, DefaultStage);
        fields.Number("b", ref _currentStage, place, DefaultStage);
        fields.Number("c", ref _currentLap, place);
        fields.Number("d", ref _currentCell, place);
        fields.Number("e", ref _dices);
        fields.Number("e2", ref _rollCount, MergeRule.Greater);
        fields.Flags("f");
        fields.EndTime("t");
    }

    protected override void LogFields()
    {
        StringHelper.CheckAdd("points", _points);
        StringHelper.CheckAdd("totalPoints", _totalPoints);
        StringHelper.Add("currentStage", _currentStage);
        StringHelper.CheckAdd("currentLap", _currentLap);
        StringHelper.Add("currentCell", _currentCell);
        StringHelper.CheckAdd("dices", _dices);
        StringHelper.CheckAdd("rollCount", _rollCount);
        LogFlags<Flags>();
    }
}
