using System;

namespace Nimbril;

/// <summary>The parking jam: tickets open levels, levels make stages with a reward each.</summary>
public sealed class ParkingJamSaveData : EventRecord
{
    private const int FirstLevel = 1;

    private int _currentLevel = FirstLevel;
    private int _nextLevel = FirstLevel;
    private int _tickets;
    private int _ices;

    private enum Flags
    {
        Started = 0,
        ClaimedStage1Rewards,
        ClaimedStage2Rewards,
        ClaimedStage3Rewards,
        ClaimedStage4Rewards,
        ClaimedStage5Rewards,
        Ended = 10,
        IsFirstEdition,
    }

    /// <summary>Where the player stands on the map.</summary>
    public int CurrentLevel { get => _currentLevel; set => Set(ref _currentLevel, value); }

    /// <summary>What the last win has opened.</summary>
    public int NextLevel { get => _nextLevel; set => Set(ref _nextLevel, value); }

    public int Tickets { get => _tickets; set => Set(ref _tickets, value); }

    /// <summary>Boosters of this game; they last beyond the edition.</summary>
    public int Ices { get => _ices; set => Set(ref _ices, value); }

    public bool Started { get => IsOn(Flags.Started); set => SetOn(Flags.Started, value); }
    public bool Ended { get => IsOn(Flags.Ended); set => SetOn(Flags.Ended, value); }

    protected override void Reopen() => Ended = false;

    protected override bool IsOwed => !Ended && _nextLevel > ParkingJamConfig.LevelsPerStage;

    /// <summary>The player has never played another one.</summary>
    public bool IsFirstEdition => IsOn(Flags.IsFirstEdition);

    /// <param name="stage">From 1.</param>
    public bool ClaimedStageRewards(int stage) => IsOn(stage);

    public void SetClaimedStageRewards(int stage, bool claimed) => SetOn(stage, claimed);

    public override void Construct(int id, DateTime? endTime)
    {
        var (isFirst, ices) = (Id == 0 || (IsFirstEdition && !Started), _ices);
        base.Construct(id, endTime);
        SetOn(Flags.IsFirstEdition, isFirst);
        Ices = ices;
    }

    /// <summary>Older texts have another name for it.</summary>
    protected override int ReadId(KeyValueList values) => values.GetInt("id") is > 0 and var id ? id : base.ReadId(values);

    /// <inheritdoc cref="RollAndWinSaveData.Progress"/>
    protected override int Progress => (Tickets > 0 || Started).ToInt();

    protected override void Exchange(Fields fields)
    {
        fields.Number("a", ref _currentLevel, MergeRule.Greater, FirstLevel, isKept: true);
        fields.Number("b", ref _nextLevel, MergeRule.Greater, FirstLevel, isKept: true);
        fields.Number("c", ref _tickets);
        fields.Number("d", ref _ices);
        fields.Flags("f");
        fields.EndTime("g");
    }

    protected override void LogFields()
    {
        StringHelper.Add("currentLevel", _currentLevel);
        StringHelper.Add("nextLevel", _nextLevel);
        StringHelper.CheckAdd("tickets", _tickets);
        StringHelper.CheckAdd("ices", _ices);
        LogFlags<Flags>();
    }
}
