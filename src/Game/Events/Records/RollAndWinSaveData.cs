namespace Nimbril;

/// <summary>Roll and win: points become dice, dice move a token around a ring, laps complete stages.</summary>
public sealed class RollAndWinSaveData : SpentPointsRecord
{
    private const int DefaultStage = 1;

    private int _currentStage = DefaultStage;
    private int _currentLap;
    private int _currentCell;
    private int _dices;
    private int _rollCount;

    public int CurrentStage { get => _currentStage; set => Set(ref _currentStage, value); }
    public int CurrentLap { get => _currentLap; set => Set(ref _currentLap, value); }
    public int CurrentCell { get => _currentCell; set => Set(ref _currentCell, value); }
    public int Dices { get => _dices; set => Set(ref _dices, value); }
    public int RollCount { get => _rollCount; set => Set(ref _rollCount, value); }

    /// <summary>A device on which he has only joined undoes nothing that he has played on another.</summary>
    protected override int Progress => (TotalPoints > 0 || Started || BoughtOffer1 || BoughtOffer2).ToInt();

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
