using System.Collections.Generic;

namespace Nimbril;

/// <summary>One object of the decoration game.</summary>
/// <param name="Datas">The steps from each level to the next; at level 0 nothing is built.</param>
public sealed record DecoSimulatioConfigsData(string Name, DecoSimulatioUpgradeCost[] Datas)
{
    public int LevelMax => Datas.Length;

    public DecoSimulatioUpgradeCost GetData(int level) => Datas.ForceGet(level);
}

/// <summary>Only the cost counts; the others are notes for whoever tunes the table.</summary>
public readonly record struct DecoSimulatioUpgradeCost(int Level, int Point, int Cost);

public sealed class DecoSimulatioRewardData(Dictionary<string, object> row) : BaseRewardData(row);
