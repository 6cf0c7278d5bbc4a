using System.Collections.Generic;
using System.Linq;

namespace Nimbril;

/// <summary>The decoration game: points pay for decorations, and what was spent opens rewards.</summary>
public sealed class DecoSimulationSaveData : SpentPointsRecord
{
    private const int NoStage = -1;

    private readonly List<int> _decoObjectLevels = [];
    private int _rewardPoints;
    private int _stage = NoStage;
    private int _claimRewardFlags;

    /// <summary>What was spent, up to the last reward.</summary>
    public int RewardPoints { get => _rewardPoints; set => Set(ref _rewardPoints, value); }

    /// <summary>The last reward that was claimed; -1 for none.</summary>
    public int Stage => _stage;

    public bool PlayedTutorial2 { get => IsOn(Flags.PlayedTutorial2); set => SetOn(Flags.PlayedTutorial2, value); }

    public bool ClaimedStageRewards(int stage) => FlagHelper.IsOn(_claimRewardFlags, stage);

    public void SetClaimedStageRewards(int stage, bool claimed)
    {
        if (claimed)
            Set(ref _stage, stage);
        Set(ref _claimRewardFlags, FlagHelper.Set(_claimRewardFlags, stage, claimed));
    }

    public bool ClaimedAllStagesRewards(int stages) => FlagHelper.IsOnAll(_claimRewardFlags, stages);

    /// <summary>Of a decoration, by its number.</summary>
    public int GetLevel(int index) => _decoObjectLevels.Get(index);

    public void SetLevel(int index, int level)
    {
        while (_decoObjectLevels.Count <= index)
            _decoObjectLevels.Add(0);
        _decoObjectLevels[index] = level;
        OnChanged();
    }

    protected override bool IsOwed => IsRunning && _rewardPoints > 0;

    /// <summary>The copy with more progress wins as a whole; the two are never mixed.</summary>
    protected override int CompareTo(EventRecord other)
    {
        var there = (DecoSimulationSaveData)other;
        var order = (Id, TotalPoints, _decoObjectLevels.Sum()).CompareTo((there.Id, there.TotalPoints, there._decoObjectLevels.Sum()));
        return order != 0 || IsEquals(there.Serialize()) ? order : LocalLater ? 1 : -1;
    }

    protected override void Exchange(Fields fields)
    {
        fields.Number("a", ref _points);
        fields.Number("s", ref _stage, otherwise: fields.IsEmpty ? NoStage : 0);
        fields.Number("a2", ref _totalPoints);
        fields.Number("b", ref _rewardPoints);
        fields.Flags("f");
        fields.Number("f2", ref _claimRewardFlags);
        fields.EndTime("t");
        fields.Numbers("l", _decoObjectLevels);
    }

    protected override void LogFields()
    {
        StringHelper.CheckAdd("points", _points);
        StringHelper.CheckAdd("totalPoints", _totalPoints);
        StringHelper.CheckAdd("rewardPoints", _rewardPoints);
        StringHelper.CheckAdd("stage", _stage);
        LogFlags<Flags>();
        StringHelper.CheckAdd("rewardFlags", FlagHelper.GetOnBits(_claimRewardFlags, static stage => $"Reward{stage}"));
        StringHelper.CheckAdd("levels", JsonHelper.Join(_decoObjectLevels, JsonHelper.ItemSeparator));
    }
}
