/*
 * Turns the star reward table into an array in row order; ReferenceStorage loads it and refuses a
 * replacement table with fewer rows than LeastRows.
 */
using System.Collections.Generic;

namespace Nimbril;

/// <summary>The rewards for a new player's first stars.</summary>
public sealed class StarterRewardScriptableObject : ScriptableObjectContainer
{
    public StarterRewardData[] starterRewardDatas { get; private set; } = [];

    public override int LeastRows => Configs.NumberItemStartReward;

    public override void LoadDataFromCSV(List<Dictionary<string, object>> rows)
        => starterRewardDatas = [.. ReadRows(rows, static row => new StarterRewardData(row))];
}
